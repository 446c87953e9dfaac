using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The line-up for cup matches: the two batting orders side by side, revealed row by row.</summary>
public sealed class UISquadLoading : LineUp
{
    private const float FirstRow = 0.1f;
    private const float DelayPerRow = 0.15f;

    private static readonly Vector2 RowComesFrom = new(0, 24);

    [Child("TeamHeaderPanel")]
    private readonly SceneObject header = null!;

    [Child("Rows")]
    private readonly SceneObject rows = null!;

    /// <summary>Long enough to read the last row.</summary>
    protected override float ShownFor => 5;

    protected override void Show(LineUpSide user, LineUpSide opponent)
    {
        user.WriteHead(header.FindChild("User")!);
        opponent.WriteHead(header.FindChild("Opponent")!);
        for (var i = 0; i < PlayingEleven.Size; i++)
        {
            var row = i < rows.Transform.Children.Count ? rows.Transform.Children[i].Object : Layouts.MakeCopy("FacingRow", rows);
            Write("panel/Number", (i + 1).ToString());
            Write("UserName", user.NameOf(user.Players[i]));
            Write("OpponentName", opponent.NameOf(opponent.Players[i]));
            row.RequireComponent<Image>("UserType").Vector = PlayerTypeIcons.Of(user.Players[i].PlayerCategory);
            row.RequireComponent<Image>("OpponentType").Vector = PlayerTypeIcons.Of(opponent.Players[i].PlayerCategory);
            World.Interface.Motion.Enter(row.RequireComponent<Element>(), RowComesFrom, delay: FirstRow + (i * DelayPerRow));

            void Write(string name, string text) => row.RequireComponent<Text>(name).Value = text;
        }
    }
}
