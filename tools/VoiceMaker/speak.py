"""speak.py LINES FOLDER [NAME...]: synthesises the lines that have no clip yet, or the lines named."""
import csv
import os
import subprocess
import sys
from multiprocessing import Pool

import numpy as np

from engines import take_apart
from speakers import SPEAKERS
from vocoder import RATE, speak

FINAL_RATE = 44100
BLOCK = FINAL_RATE // 50
LEVEL = 10 ** (-19 / 20)

# Presence, compression and a small room, as from a commentary box.
BOX = ('highpass=f=95,equalizer=f=280:t=q:w=1:g=-1.5,equalizer=f=3200:t=q:w=0.9:g=3,treble=f=7500:g={treble},'
       'acompressor=threshold=-24dB:ratio=2.5:attack=8:release=120:makeup=5dB,aecho=0.95:0.95:9|17|29:0.05|0.035|0.02')


def convert(samples, *options):
    command = ['ffmpeg', '-v', 'error', '-y', '-f', 'f32le', '-ac', '1', *options]
    return subprocess.run(command, input=samples.astype('f4').tobytes(), capture_output=True, check=True).stdout


def finish(samples, path, treble, tail):
    """Trims the silence, normalises the loudness and writes the clip. The tail is in blocks of 20 ms."""
    boxed = convert(samples, '-ar', str(RATE), '-i', '-', '-af', BOX.format(treble=treble), '-ar', str(FINAL_RATE), '-f', 'f32le', '-')
    samples = np.frombuffer(boxed, 'f4').astype(float)
    power = np.array([np.mean(samples[i:i + BLOCK] ** 2) for i in range(0, len(samples) - BLOCK, BLOCK)])
    heard = np.flatnonzero(power > 1e-3 * power.max())
    samples = samples[max(0, heard[0] - 1) * BLOCK:(heard[-1] + tail) * BLOCK]
    samples[-800:] *= np.linspace(1, 0, len(samples[-800:]))
    samples = np.tanh(samples * LEVEL / np.sqrt(power[power > .05 * power.max()].mean()))
    convert(samples, '-ar', str(FINAL_RATE), '-i', '-', '-map_metadata', '-1', '-fflags', '+bitexact', '-flags:a', '+bitexact',
            '-c:a', 'libvorbis', '-b:a', '36k', '-cutoff', '12000', path)


def make(job):
    row, path = job
    engine, moods = SPEAKERS[row['speaker']]
    samples = speak(*take_apart(engine, row['words']), **moods[row['mood']])
    is_chained = row['mood'] == 'auction'
    finish(samples, path, treble=6 if engine == 'awb' else 2, tail=3 if is_chained else 6)
    print(row['name'], flush=True)


if __name__ == '__main__':
    table, folder, *wanted = sys.argv[1:]
    with open(table, newline='') as file:
        rows = list(csv.DictReader(file, delimiter='\t', quoting=csv.QUOTE_NONE))
    jobs = [(row, f"{folder}/{row['name']}.ogg") for row in rows]
    jobs = [job for job in jobs if (job[0]['name'] in wanted if wanted else not os.path.exists(job[1]))]
    with Pool(int(os.environ.get('CORES', 3))) as pool:
        pool.map(make, jobs, chunksize=1)
