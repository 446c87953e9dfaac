"""The free voices that the speakers are based on. They turn words into a pitch track and a spectral envelope."""
import os
import re
import subprocess
import tempfile
import wave

import numpy as np

from vocoder import HOP, WINDOW, envelope

HTS_VOICE = '/usr/share/festival/voices/us/cmu_us_slt_arctic_hts/hts/cmu_us_slt_arctic_hts.htsvoice'

PITCH_SCRIPT = '''s = Read from file: "{path}"
p = To Pitch (ac): {hop}, 60, 15, "no", 0.03, 0.45, 0.01, 0.35, 0.14, 300
selectObject: s
d = Get total duration
n = floor(d / {hop})
selectObject: p
for i from 0 to n
  v = Get value at time: i * {hop}, "Hertz", "linear"
  if v = undefined
    v = 0
  endif
  appendInfoLine: v
endfor
'''

LABEL_SCRIPT = '''(voice_cmu_us_slt_arctic_hts)
(set! hts_synth_pre_hooks nil)
(let ((u (eval (list 'Utterance 'Text "{words}"))) (f (fopen "{path}" "w")))
  (utt.synth u)
  (mapcar (lambda (s) (format f "%s\\n" s)) (hts_dump_feats_string_list u hts_feats_list))
  (fclose f))
'''


def recorded(voice, words):
    """A voice that joins recorded fragments."""
    with tempfile.TemporaryDirectory() as folder:
        path = folder + '/words.wav'
        subprocess.run(['flite', '-voice', voice, '-t', words, '-o', path], check=True)
        with wave.open(path) as file:
            rate = file.getframerate()
            samples = np.frombuffer(file.readframes(file.getnframes()), '<i2') / 32768.
        with open(folder + '/pitch', 'w') as script:
            script.write(PITCH_SCRIPT.format(path=path, hop=HOP))
        pitch = subprocess.run(['praat', '--run', script.name], check=True, capture_output=True, text=True).stdout
    pitch = np.array([float(value) for value in pitch.split()])
    return pitch, envelope(samples, rate, pitch)


def modelled(words):
    """A statistical voice, which outputs its pitch and envelope directly."""
    with tempfile.TemporaryDirectory() as folder:
        with open(folder + '/script', 'w') as script:
            script.write(LABEL_SCRIPT.format(words=re.sub('["\\\\]', '', words), path=folder + '/raw'))
        subprocess.run(['festival', '-b', script.name], check=True)
        with open(folder + '/raw') as raw, open(folder + '/labels', 'w') as labels:
            labels.writelines(line for line in raw if line.strip())
        subprocess.run(
            ['hts_engine', '-m', HTS_VOICE, '-jm', '1', '-jf', '1.2', '-om', folder + '/mel', '-of', folder + '/pitch', labels.name],
            check=True, capture_output=True)
        mel = np.fromfile(folder + '/mel', 'f4').reshape(-1, 45)
        log = np.fromfile(folder + '/pitch', 'f4')
    turn = np.arange(WINDOW // 2 + 1) * 2 * np.pi / WINDOW
    turn += 2 * np.arctan(0.45 * np.sin(turn) / (1 - 0.45 * np.cos(turn)))
    return np.where(log > 0, np.exp(np.clip(log, 0, 7)), 0), mel @ np.cos(np.outer(np.arange(45), turn)) - 7.5


def take_apart(engine, words):
    return modelled(words) if engine == 'slt' else recorded(engine, words)
