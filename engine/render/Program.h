#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"

#include <initializer_list>
#include <string>

// A shader program. Attributes: a_position, a_color, a_texCoord; the vertex shader passes v_fragmentColor and
// v_texCoord on; the sampler is u_texture.
class Program : public Object
{
public:
    // Null, with the compiler's message in the log, when a source is wrong.
    static Program* create(const std::string& vertexSource, const std::string& fragmentSource);
    static Program* createStandard();
    static Program* byName(const std::string& name);   // "ShaderPositionTextureColor": the standard one
    static const char* standardVertexSource();

    bool init(const std::string& vertexSource, const std::string& fragmentSource);
    ~Program() override;

    void use(const Transform& toScreen);   // from the world to GL's -1 to 1
    void setUniform(const char* name, std::initializer_list<float> values);   // up to four; unused

private:
    unsigned m_name = 0;
    int m_matrix = -1;
};
