/*
 * Builds OpenGL ES shader programs and sets their uniforms. `create` compiles both sources, links
 * them with fixed places for the three vertex attributes and looks up the matrix, which `use` then
 * fills from a 2D transform. Without a context nothing is built. Compile and link errors go to the
 * log and make `init` return false.
 */
#include "engine/render/Program.h"

#include "engine/base/Log.h"
#include "engine/render/Renderer.h"

#include <GLES2/gl2.h>

namespace
{
const char* const StandardFragmentSource = R"(
precision mediump float;
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
uniform sampler2D u_texture;
void main() { gl_FragColor = v_fragmentColor * texture2D(u_texture, v_texCoord); }
)";

unsigned compile(unsigned type, const std::string& source)
{
    unsigned shader = glCreateShader(type);
    const char* text = source.c_str();
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    int works = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &works);
    if (works) return shader;
    char message[1024] = "";
    glGetShaderInfoLog(shader, sizeof message, nullptr, message);
    logLine("shader does not compile: %s", message);
    glDeleteShader(shader);
    return 0;
}
}

const char* Program::standardVertexSource()
{
    return R"(
attribute vec4 a_position;
attribute vec4 a_color;
attribute vec2 a_texCoord;
uniform mat4 u_matrix;
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
void main()
{
    gl_Position = u_matrix * a_position;
    v_fragmentColor = a_color;
    v_texCoord = a_texCoord;
}
)";
}

Program* Program::create(const std::string& vertexSource, const std::string& fragmentSource)
{
    return created(new Program, vertexSource, fragmentSource);
}

bool Program::init(const std::string& vertexSource, const std::string& fragmentSource)
{
    if (!Renderer::get().hasContext()) return false;
    unsigned vertex = compile(GL_VERTEX_SHADER, vertexSource);
    unsigned fragment = compile(GL_FRAGMENT_SHADER, fragmentSource);
    if (vertex && fragment)
    {
        m_name = glCreateProgram();
        glAttachShader(m_name, vertex);
        glAttachShader(m_name, fragment);
        // Places are assigned at linking, so they must be bound before it. The same numbers in
        // every program let vertex data be set up without asking each one.
        glBindAttribLocation(m_name, 0, "a_position");
        glBindAttribLocation(m_name, 1, "a_color");
        glBindAttribLocation(m_name, 2, "a_texCoord");
        glLinkProgram(m_name);
    }
    // The linked program keeps its attached shaders until it is deleted itself, and GL ignores the
    // name 0 of one that did not compile.
    glDeleteShader(vertex);
    glDeleteShader(fragment);
    int works = 0;
    if (m_name) glGetProgramiv(m_name, GL_LINK_STATUS, &works);
    if (!works)
    {
        // Reached after a failed compilation too, when there is no program to ask. One that exists
        // but did not link keeps its name, and the destructor deletes it.
        logLine("shader program does not link");
        return false;
    }
    m_matrix = glGetUniformLocation(m_name, "u_matrix");
    return true;
}

Program::~Program()
{
    Renderer::get().forget(this);
    if (m_name && Renderer::get().hasContext()) glDeleteProgram(m_name);
}

Program* Program::byName(const std::string& name)
{
    if (name != "ShaderPositionTextureColor") return nullptr;
    return Renderer::get().getStandardProgram();
}

Program* Program::createStandard()
{
    return create(standardVertexSource(), StandardFragmentSource);
}

void Program::use(const Transform& t)
{
    // Column by column, as GL expects: x becomes a * x + c * y + tx, and y becomes b * x + d * y +
    // ty. With a = d = 2, b = c = 0, tx = 10 and ty = 5, the point (3, 4) lands on (16, 13).
    const float matrix[] = {t.a, t.b, 0, 0, t.c, t.d, 0, 0, 0, 0, 1, 0, t.tx, t.ty, 0, 1};
    glUseProgram(m_name);
    glUniformMatrix4fv(m_matrix, 1, GL_FALSE, matrix);
}

void Program::setUniform(const char* name, std::initializer_list<float> values)
{
    Renderer::get().forget(this);
    // The glUniform calls write to the program in use, so this has to come before them; it stays
    // in use afterwards.
    glUseProgram(m_name);
    // An unknown name gives -1, which the glUniform calls silently ignore.
    int place = glGetUniformLocation(m_name, name);
    switch (values.size())
    {
    case 1:
        return glUniform1fv(place, 1, values.begin());
    case 2:
        return glUniform2fv(place, 1, values.begin());
    case 3:
        return glUniform3fv(place, 1, values.begin());
    case 4:
        return glUniform4fv(place, 1, values.begin());
    }
}
