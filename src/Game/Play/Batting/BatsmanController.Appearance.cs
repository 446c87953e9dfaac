namespace Sulvaret.Game;

// Hides parts of the batsmen for particular cameras. Their kit comes from their records.
public partial class BatsmanController
{
    private (bool HasHead, bool HasBody) seenOfStriker = (true, true);

    /// <summary>Hides what a first-person camera must not see: the striker's head, and his body too when he looks behind him.</summary>
    public void ShowStriker(bool hasHead, bool hasBody)
    {
        if (seenOfStriker != (hasHead, hasBody))
        {
            seenOfStriker = (hasHead, hasBody);
            ShowBoth();
        }
    }

    private void ShowBoth()
    {
        Show(OnStrikeBatsmanRig, seenOfStriker.HasHead, seenOfStriker.HasBody);
        Show(OnNonStrikeBatsmanRig, hasHead: true, hasBody: true);

        static void Show(SceneObject rig, bool hasHead, bool hasBody)
        {
            if (rig.GetComponent<ActorFigure>() is { } figure)
            {
                (figure.HasHead, figure.Opacity) = (hasHead, hasBody ? 1 : 0);
            }
        }
    }
}
