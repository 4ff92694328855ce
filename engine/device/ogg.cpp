#include "engine/device/ogg.h"

#define OV_EXCLUDE_STATIC_CALLBACKS
#include <vorbis/vorbisfile.h>

OggFile::OggFile(const string& path) {
    _file.reset(new OggVorbis_File{});
    bool isFit = ov_fopen(path.c_str(), _file.get()) == 0 && ov_streams(_file.get()) == 1 &&
                 ov_info(_file.get(), 0)->channels == 2 && ov_info(_file.get(), 0)->rate == rate;
    if (isFit) return;
    _file.reset();
    ReportMissing(Text("{0} is no Ogg Vorbis file in stereo at {1} Hz", path, rate));
}

void OggFile::Close(OggVorbis_File* file) {
    ov_clear(file);
    delete file;
}

double OggFile::Seconds() const { return _file ? ov_time_total(_file.get(), 0) : 0; }

bool OggFile::AppendPiece(vector<Frame>& frames) {
    float** sides = nullptr;
    long count = _file ? ov_read_float(_file.get(), &sides, 4096, nullptr) : 0;
    for (long i = 0; i < count; i++) frames.push_back({sides[0][i], sides[1][i]});
    return count > 0;
}

void OggFile::Rewind() {
    if (_file) ov_pcm_seek(_file.get(), 0);
}
