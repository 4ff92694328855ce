# The libraries that the layers link. tools/packages.txt says why each is there.
find_package(PkgConfig REQUIRED)
pkg_check_modules(LIBRARY REQUIRED fmt spdlog sdl2 SDL2_image freetype2 vorbisfile sqlite3 libargon2)
include_directories(SYSTEM ${LIBRARY_INCLUDE_DIRS})
add_compile_options(${LIBRARY_CFLAGS_OTHER})
set(libraries ${LIBRARY_LIBRARIES} box2d)
