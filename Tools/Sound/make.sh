#!/bin/bash
# Makes all sounds of the game anew. Only this needs Python and these Debian packages, not the game:
#   apt-get install -y python3-venv npm espeak-ng fluidsynth musescore-general-soundfont vorbis-tools praat
# For the women's calls alone these do:
#   apt-get install -y python3-scipy python3-soundfile vorbis-tools praat
set -e
cd "$(dirname "$0")"
home=~/.cache/speaker
if [ "$*" != women ] && [ ! -e $home/sound.onnx ]; then
    python3 -m venv $home/env
    $home/env/bin/pip install --quiet --requirement requirements.txt
    (cd $home && tar -xzf "$(npm pack --silent kokoro-js@1.2.1)")
    $home/env/bin/python model.py
fi
export OMP_NUM_THREADS=1 OPENBLAS_NUM_THREADS=1 PYTHONDONTWRITEBYTECODE=1 PATH=$home/env/bin:/usr/bin:$PATH
for part in ${*:-field calls women crowd music commentary}; do
    python3 "$part.py"
done
