"""librsvg, called in this process: starting a program for each sprite would take longer than drawing it."""
import os
from ctypes import CDLL, POINTER, Structure, byref, c_char_p, c_double, c_int, c_size_t, c_void_p, string_at

from PIL import Image

os.environ['RAYON_NUM_THREADS'] = '1'  # the build decides how many cores work, not the filters
_library = CDLL('librsvg-2.so.2')


class _Error(Structure):
    _fields_ = ('domain', c_int), ('code', c_int), ('message', c_char_p)


def _function(name, result, *arguments):
    function = getattr(_library, name)
    function.restype, function.argtypes = result, arguments
    return function


_parse = _function('rsvg_handle_new_from_data', c_void_p, c_char_p, c_size_t, c_void_p)
_measure = _function('rsvg_handle_get_intrinsic_size_in_pixels', c_int, c_void_p, c_void_p, c_void_p)
_paint = _function('rsvg_handle_render_document', c_int, c_void_p, c_void_p, c_void_p, c_void_p)
_release = _function('g_object_unref', None, c_void_p)
_new_surface = _function('cairo_image_surface_create', c_void_p, c_int, c_int, c_int)
_pixels = _function('cairo_image_surface_get_data', c_void_p, c_void_p)
_free_surface = _function('cairo_surface_destroy', None, c_void_p)
_new_context = _function('cairo_create', c_void_p, c_void_p)
_free_context = _function('cairo_destroy', None, c_void_p)


def rasterize(document):
    """The picture of an SVG document, with straight alpha."""
    data, error = document.encode(), POINTER(_Error)()
    handle = _parse(data, len(data), byref(error))
    if not handle:
        raise ValueError(error.contents.message.decode())
    width, height = c_double(), c_double()
    _measure(handle, byref(width), byref(height))
    size = round(width.value), round(height.value)
    surface = _new_surface(0, *size)
    context = _new_context(surface)
    try:
        if not _paint(handle, context, (c_double * 4)(0, 0, *size), byref(error)):
            raise ValueError(error.contents.message.decode())
        return Image.frombytes('RGBA', size, string_at(_pixels(surface), size[0] * size[1] * 4), 'raw', 'BGRa')
    finally:
        _free_context(context)
        _free_surface(surface)
        _release(handle)
