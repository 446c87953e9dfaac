"""listen.py LINES FOLDER [NAME...]: transcribes the clips with a speech recogniser and lists the least intelligible."""
import csv
import re
import subprocess
import sys
import tempfile

MODEL = '/usr/share/pocketsphinx/model/en-us/'
RUDE = re.compile(r"\b(shit\w*|fuck\w*|bitch\w*|cunt\w*|cock\w*|dick\w*|piss\w*|tits?|whore\w*|slut\w*|arse\w*|ass|asses|bastard\w*|crap|penis|sex\w*|rape\w*)\b")

# A contraction counts as its two words, so "it's" heard as "it is" is no error. "Has" counts as "is", since "'s" can be either.
SPELT_OUT = [("let's", 'let us'), ("can't|cannot", 'can not'), ("won't", 'will not'), ("n't", ' not'), ("'re", ' are'), ("'ll", ' will'),
             ("'ve", ' have'), (r"'s|\bhas", ' is')]


def words(text):
    text = re.sub("[^a-z' ]", ' ', text.lower())
    for short, full in SPELT_OUT:
        text = re.sub(rf'(?:{short})\b', full, text)
    return text.split()


def distance(said, heard):
    row = list(range(len(heard) + 1))
    for i, word in enumerate(said, 1):
        before, row[0] = row[0], i
        for j, other in enumerate(heard, 1):
            before, row[j] = row[j], min(row[j] + 1, row[j - 1] + 1, before + (word != other))
    return row[-1]


def recognise(folder, names):
    with tempfile.TemporaryDirectory() as place:
        for i, name in enumerate(names):
            subprocess.run(['ffmpeg', '-v', 'error', '-i', f'{folder}/{name}.ogg', '-af', 'adelay=300,apad=pad_dur=0.3',
                            '-ar', '16000', '-ac', '1', f'{place}/{i}.wav'], check=True)
        with open(place + '/list', 'w') as file:
            file.writelines(f'{i}\n' for i in range(len(names)))
        subprocess.run(['pocketsphinx_batch', '-adcin', 'yes', '-cepdir', place, '-cepext', '.wav', '-adchdr', '44', '-ctl', file.name,
                        '-hmm', MODEL + 'en-us', '-dict', MODEL + 'cmudict-en-us.dict', '-lm', MODEL + 'en-us.lm.bin', '-hyp', place + '/heard'],
                       check=True, capture_output=True)
        heard = [''] * len(names)
        with open(place + '/heard') as file:
            for line in file:
                text, i = re.match(r'(.*)\((\d+) -?\d+\)', line).groups()
                heard[int(i)] = re.sub(r'\(\d\)', '', text).strip()
        return heard


if __name__ == '__main__':
    table, folder, *wanted = sys.argv[1:]
    with open(table, newline='') as file:
        rows = [row for row in csv.DictReader(file, delimiter='\t', quoting=csv.QUOTE_NONE) if not wanted or row['name'] in wanted]
    wrong = total = 0
    report = []
    for row, heard in zip(rows, recognise(folder, [row['name'] for row in rows])):
        said = words(row['words'])
        errors = distance(said, words(heard))
        wrong, total = wrong + errors, total + len(said)
        report.append((bool(RUDE.search(heard)), errors / len(said), row['name'], row['words'], heard))
    for is_rude, share, name, said, heard in sorted(report, reverse=True):
        if is_rude or share > .5:
            print(f"{'RUDE ' if is_rude else ''}{share:4.0%}  {name}: {said}\n        {heard}")
    print(f'{wrong / total:.0%} of {total} words misheard in {len(rows)} clips')
