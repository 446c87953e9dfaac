namespace Sulvaret.Game;

// The player's custom field, which is kept for the whole cup.
public sealed partial class TournamentFactory
{
    private List<int> FieldingPos => data!.tournamentFieldingPos ??= [];

    public void ClearOlderPosition() => FieldingPos.Clear();

    public void SetFieldingPosOnFieled(int i) => FieldingPos.Add(i);

    public int GetFilderPosition(int index) => FieldingPos[index];

    public int GetFilderPositionSize() => data?.tournamentFieldingPos?.Count ?? 0;
}
