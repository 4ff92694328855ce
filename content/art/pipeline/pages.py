"""An atlas page's file: "RGBA", its width and height, and its pixels as they are. The game maps it into memory."""
import struct

from PIL import Image

_HEAD = struct.Struct('<4sii')


def encode(image):
    return _HEAD.pack(b'RGBA', *image.size) + image.tobytes()


def read(path):
    data = path.read_bytes()
    return Image.frombytes('RGBA', _HEAD.unpack_from(data)[1:], data[_HEAD.size:])
