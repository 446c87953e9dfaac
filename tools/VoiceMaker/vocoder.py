"""Splits speech into pitch, spectral envelope and timing, changes each separately and resynthesises it."""
import numpy as np

RATE = 32000    # samples a second of what is made
WINDOW = 2048   # samples of a spectrum
HOP = 0.005     # seconds between two frames

FREQUENCIES = np.arange(WINDOW // 2 + 1) * RATE / WINDOW


def envelope(samples, rate, pitch):
    """Log amplitude spectrum of every frame, with the pitch harmonics removed and extended above the source's band."""
    size = WINDOW * rate // RATE
    bins = size // 2 + 1
    time = np.arange(bins) / rate
    source = np.arange(bins) * rate / size
    frames = []
    for i, hertz in enumerate(pitch):
        hertz = hertz or 180.
        half = int(1.5 * rate / hertz)
        at = int(i * HOP * rate) + np.arange(-half, half + 1)
        piece = np.where((at >= 0) & (at < len(samples)), samples[np.clip(at, 0, len(samples) - 1)], 0)
        window = np.hanning(len(piece))
        window /= np.sqrt((window ** 2).sum())
        power = np.abs(np.fft.rfft((piece - piece.mean()) * window, size)) ** 2 + 1e-12
        width = max(1, int(round(2 * hertz / 3 / (rate / size))))
        power = np.convolve(np.pad(power, width, mode='reflect'), np.ones(width) / width, 'same')[width:-width]
        cepstrum = np.fft.irfft(np.log(power))[:bins]
        cepstrum *= np.sinc(hertz * time) * (1.18 - 0.18 * np.cos(2 * np.pi * hertz * time))
        log = np.fft.rfft(np.concatenate([cepstrum, cepstrum[-2:0:-1]])).real / 2
        if rate < RATE:
            top = 0.46 * rate
            edge = log[(source > 0.36 * rate) & (source < top)].mean()
            log = np.where(FREQUENCIES < top, np.interp(FREQUENCIES, source, log), edge - np.maximum(0, FREQUENCIES - top) / 1000 * 0.28)
        frames.append(log)
    return np.array(frames)


def phrases(loudness):
    """The phrases between pauses of at least 60 ms, as (start, end) frames."""
    is_quiet = loudness < loudness.max() - 7.5
    found, start, gap = [], None, 0
    for i, quiet in enumerate(is_quiet):
        gap = gap + 1 if quiet else 0
        if start is None and not quiet:
            start = i
        elif start is not None and gap == 12:
            found.append((start, i - 11))
            start = None
    if start is not None:
        found.append((start, len(is_quiet) - gap))
    return found


def intonation(pitch, loudness, hertz, spread, rise, rate, hold):
    """The new pitch of every frame, and how long it lasts in frames."""
    count = len(pitch)
    is_voiced = pitch > 0
    old = np.interp(np.arange(count), np.flatnonzero(is_voiced), np.log(pitch[is_voiced]))
    old = np.convolve(np.pad(old, 3, mode='edge'), np.ones(7) / 7, 'valid')
    new = np.log(hertz) + (old - np.log(pitch[is_voiced]).mean()) * spread
    lasts = np.ones(count) / rate
    for start, end in phrases(loudness):
        if end - start < 30:
            continue
        along = np.linspace(0, 1, end - start)
        new[start:end] += rise * np.log(2) / 12 * (along - 0.35)
        if hold > 1:
            # The loudest voiced stretch of the last part is the stressed vowel.
            stress = np.where(is_voiced[start:end] & (along > .55), loudness[start:end], -99)
            middle = start + int(np.convolve(stress, np.ones(9) / 9, 'same').argmax())
            vowel = slice(max(start, middle - 14), min(end, middle + 15))
            shape = np.hanning(vowel.stop - vowel.start + 2)[1:-1]
            lasts[vowel] *= 1 + 1.5 * (hold - 1) * shape
            new[vowel] += 0.3 * (hold - 1) * shape
    return np.exp(new), lasts


def speak(pitch, frames, hertz, spread=1., rise=0., rate=1., hold=1., formant=1., effort=0., breath=.5):
    """Resynthesises the same words in another voice and returns the samples.

    hertz: mean pitch; spread: scales the pitch range; rise: semitones from start to end of a phrase; rate: speed;
    hold: length of the last stressed vowel; formant: above 1 for a smaller head; effort: boost in dB at 3 kHz; breath: 0 to 1.
    """
    random = np.random.default_rng(7)
    count = len(pitch)
    is_voiced = pitch > 0
    pitch, lasts = intonation(pitch, frames[:, 4:200].max(1), hertz, spread, rise, rate, hold)
    starts = np.concatenate([[0], np.cumsum(lasts)]) * HOP
    end = starts[-1]
    warped = np.clip(FREQUENCIES / formant, 0, RATE / 2)
    tilt = effort / 20 * np.log(10) * (
        np.exp(-(np.log2((FREQUENCIES + 1) / 3000) / 1.1) ** 2) - .35 * np.exp(-(FREQUENCIES / 450) ** 2))
    airy = np.clip(breath * 0.95 / (1 + np.exp(-(FREQUENCIES - 5200 + 2500 * breath) / 900)), .002, 1)
    fold = np.zeros(WINDOW)
    fold[0] = fold[WINDOW // 2] = 1
    fold[1:WINDOW // 2] = 2
    out = np.zeros(int(end * RATE) + 2 * WINDOW)
    at, jitter = 0., 0.
    while at < end - HOP:
        i = min(count - 1, int(np.searchsorted(starts, at, 'right') - 1))
        part = (at - starts[i]) / (starts[i + 1] - starts[i])
        log = (1 - part) * frames[i] + part * frames[min(count - 1, i + 1)]
        if is_voiced[i]:    # consonants keep their place, or an "s" turns into "sh"
            log = np.interp(warped, FREQUENCIES, log) + tilt
        jitter = .6 * jitter + .4 * random.normal() * 0.012
        tone = pitch[i] * (1 + jitter) if is_voiced[i] else 250.
        throat = np.exp(np.fft.fft(np.fft.irfft(log) * fold))[:WINDOW // 2 + 1]     # minimum phase
        air = airy if is_voiced[i] else np.ones_like(airy)
        step = int(RATE / tone)
        first = int(at * RATE)
        noise = random.normal(size=step)
        pulse = np.fft.rfft(noise - noise.mean(), WINDOW) * np.sqrt(air)
        if is_voiced[i]:
            pulse = pulse + np.sqrt(1 - air) * np.sqrt(step) * np.exp(-2j * np.pi * FREQUENCIES * (at * RATE - first) / RATE)
        out[first:first + WINDOW] += np.fft.irfft(pulse * throat)
        at += 1 / tone if is_voiced[i] else step / RATE
    out = out[:int(end * RATE) + 400]
    return out / np.abs(out).max() * .7
