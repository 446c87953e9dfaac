using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

public static class FilmScreens
{
    /// <summary>Who watches is asked nothing, and what lies below waits.</summary>
    public static ScreenRow[] Rows =>
    [
        new("Film", "Film") { StopsPlay = true, Answers = [] },
    ];
}
