"""Text to phones (festival) and to the speaker's pitch and spectrum (hts_engine): one .npz for each line."""
import os
import subprocess
from concurrent.futures import ThreadPoolExecutor

import numpy as np

HERE = os.path.dirname(os.path.abspath(__file__))
SPEAKER = '/usr/share/festival/voices/us/cmu_us_slt_arctic_hts/hts/cmu_us_slt_arctic_hts.htsvoice'


def prepare(lines, folder, workers=2):
    """lines: [(clip name, text)]"""
    os.makedirs(folder, exist_ok=True)
    job = open(HERE + '/phones.scm').read()
    for name, text in lines:
        job += '(dump "%s" "%s/%s")\n' % (text.replace('*', '').replace('"', ''), folder, name)
    open(folder + '/job.scm', 'w').write(job)
    subprocess.run(['festival', '-b', folder + '/job.scm'], check=True, capture_output=True)
    with ThreadPoolExecutor(workers) as pool:
        list(pool.map(lambda line: speak(f'{folder}/{line[0]}'), lines))


def speak(path):
    subprocess.run(['hts_engine', '-m', SPEAKER, '-om', path + '.mgc', '-of', path + '.lf0', '-od', path + '.dur', path + '.full'],
                   check=True, capture_output=True)
    pitch = np.fromfile(path + '.lf0', 'f4')
    phones = [l.rstrip('\n').split('\t') for l in open(path + '.phones')]
    ends = [int(l.split()[1]) / 1e7 for l in open(path + '.dur')]
    assert len(phones) == len(ends), path
    np.savez(path, spectrum=np.fromfile(path + '.mgc', 'f4').reshape(-1, 45), phones=np.array(phones), ends=np.array(ends),
             pitch=np.where(pitch > 0, np.exp(np.clip(pitch, 0, 8)), 0))
    for ending in ('.mgc', '.lf0', '.dur', '.full', '.phones'):
        os.remove(path + ending)
