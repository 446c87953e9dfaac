using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The full details of one player.</summary>
public sealed class PlayerCard : Component
{
    // No more will fit for a player who both bats and bowls.
    private const int MatchesInWords = 3;

    [Child("Head")]
    private readonly Image head = null!;

    [Child("Head/Name")]
    private readonly Text playerName = null!;

    [Child("Head/Role")]
    private readonly Text role = null!;

    [Child("Face")]
    private readonly Portrait face = null!;

    [Child("Lines")]
    private readonly SceneObject lines = null!;

    public void Show(PlayerDataBase.PlayerDetails player, Color teamColor, string portrait, IReadOnlyList<PlayerDeed> matches)
    {
        head.Color = teamColor;
        playerName.Value = player.Name.ToUpperInvariant();
        role.Value = PlayerWords.Role(player);
        face.Picture = portrait;
        Write("BattingType", $"{PlayerWords.BattingHand(player)}-HANDED, {PlayerWords.BattingStyle(player)}");
        Write("BowlingType", PlayerWords.BowlingStyle(player));
        Rate("Technique", player.BattingTechnique);
        Rate("Timing", player.BattingTiming);
        Rate("Power", player.BattingAggression);
        Rate("Accuracy", player.BowlingSkill);
        Rate("Movement", player.BowlingMovement);
        Rate("Fielding", player.FieldingRating);
        Write("Form", matches.Count == 0 ? "No matches yet" : "Recent form: " + string.Join(", ", matches.Reverse().Take(MatchesInWords)));

        void Write(string line, string text) => lines.RequireComponent<Text>(line).Value = text;

        void Rate(string line, int rating)
        {
            Write(line + "/Value", rating.ToString());
            lines.RequireComponent<Image>(line + "/Bar").FillAmount = rating / 100f;
        }
    }
}
