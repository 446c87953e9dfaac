namespace Sulvaret.Game;

public enum BeardStyle
{
    None,
    Stubble,
    Moustache,
    Full,
}
