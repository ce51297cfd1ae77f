#!/bin/bash
# Makes all sounds of the game anew, the same bytes on every machine of the same system. Only this needs these Debian
# packages, not the game:
#   apt-get install -y festival festvox-us-slt-hts htsengine fluidsynth fluid-soundfont-gm vorbis-tools \
#     python3-numpy python3-scipy python3-soundfile
set -e
cd "$(dirname "$0")"
export OMP_NUM_THREADS=1 OPENBLAS_NUM_THREADS=1 PYTHONDONTWRITEBYTECODE=1
for part in ${*:-field calls crowd music commentary}; do
    /usr/bin/python3 "$part.py"
done
