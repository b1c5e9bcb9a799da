"""Writes animations as the game reads them: an XML file, a pack with its pictures, and an index of such files."""
import io, os, struct


def png(image):
    data = io.BytesIO()
    image.save(data, "PNG", compress_level=2)
    return data.getvalue()


def write(assets, name, content):
    """A file that the game calls x.xml is stored as x.xm."""
    path = os.path.join(assets, name[:-1] if name.endswith(".xml") else name)
    os.makedirs(os.path.dirname(path), exist_ok=True)
    with open(path, "wb") as file: file.write(content.encode() if isinstance(content, str) else content)


def element(tag, content="", /, **attributes):
    """The content is a text, or a list of elements. The attributes keep their order, on which the game relies."""
    spelled = lambda value: str(value).lower() if isinstance(value, bool) else value
    start = " ".join([tag] + [f'{name}="{spelled(value)}"' for name, value in attributes.items()])
    return f"<{start}>{content if isinstance(content, str) else chr(10) + ''.join(content)}</{tag}>\n"


def write_pack(assets, folder, name, pictures):
    """`pictures` are PNG files under the names that the frames give."""
    pack = [struct.pack("<H", len(pictures))]
    for picture, data in pictures.items():
        key = f"{folder}/material/{picture}".encode()
        pack += [struct.pack("<B", len(key)), key, struct.pack("<I", len(data)), data]
    write(assets, f"{folder}/material/{name}.x", b"".join(pack))


def write_index(assets, folder, names):
    """`names` are those of the animation files, by their ids."""
    rows = [element("animators", id=id, name=name, file=f"{name}.xml") for id, name in names.items()]
    write(assets, f"{folder}/avatar.xml", element("avatars", rows))
