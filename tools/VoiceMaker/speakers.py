"""The speakers, their speech engines, and how each mood changes the voice. See speak() in vocoder.py for the values."""

EXCITED = dict(spread=1.5, rise=3, hold=1.3, effort=5, breath=.35)
LIVELY = dict(spread=1.35, rise=1.5, hold=1.15, effort=3, breath=.3)

SPEAKERS = {
    'lead': ('rms', dict(
        calm=dict(hertz=103, spread=1.2, rate=1.12, breath=.2),
        lively=dict(LIVELY, hertz=132, rate=1.12),
        excited=dict(EXCITED, hertz=177, rate=1.12))),
    'colour': ('slt', dict(
        calm=dict(hertz=115, formant=.87, spread=1.25, rate=1.1),
        lively=dict(LIVELY, hertz=140, formant=.87, rate=1.1),
        excited=dict(EXCITED, hertz=180, formant=.87, rate=1.08))),
    # The auctioneer's lines are joined together, so they all share one pitch.
    'auctioneer': ('awb', dict(
        auction=dict(hertz=138, spread=1.45, rate=1.05, rise=1.5, effort=4, hold=1.2, breath=.4))),
}
