namespace Sulvaret.Game;

/// <summary>What a wall, roof or board is made of: the layers of the venue's one array texture.</summary>
internal enum Surface
{
    Plain,
    Concrete,
    Seats,
    Glass,
    RoofSheets,
    Cladding,
    Lamps,
    Lattice,
    Trees,
    Flag,
    Clock,
    RoofUnderside,
    Railing,
    Housefront,
    Turf,
    FirstSponsor,
}
