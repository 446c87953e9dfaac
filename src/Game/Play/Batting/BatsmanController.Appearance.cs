namespace Sulvaret.Game;

// What cameras and reviews do to the look of the two men; their clothes follow their records.
public partial class BatsmanController
{
    private (bool HasHead, bool HasBody) seenOfStriker = (true, true);

    /// <summary>What a camera at the striker's eyes must not see: his head, and when he looks behind him the rest as well.</summary>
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
