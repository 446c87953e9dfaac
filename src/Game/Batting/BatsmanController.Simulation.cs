namespace Sulvaret.Game;

public partial class BatsmanController
{
    /// <summary>Skipped play is being spread over the batsmen; looks and records wait until it is done.</summary>
    public bool mb_IsSimulating;
}
