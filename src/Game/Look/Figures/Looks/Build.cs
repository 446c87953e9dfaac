namespace Sulvaret.Game;

public enum Build
{
    Slim,
    Usual,
    Strong,
}
