namespace Sulvaret.Game;

// What cameras and reviews do to the look of the two men; their clothes follow their records.
public partial class BatsmanController
{
    private bool isTransperantMaterials;
    private float alphaLevel = 1;

    /// <summary>Lets a camera behind the striker see through him. Cameras ask every frame.</summary>
    public void setMaterialsForOnStrikeBatsman(bool istransperant, float alpha)
    {
        if (isTransperantMaterials == istransperant && alphaLevel == alpha)
        {
            return;
        }
        isTransperantMaterials = istransperant;
        alphaLevel = alpha;
        ShowOpacity();
    }

    private void ShowOpacity()
    {
        SetOpacity(OnStrikeBatsmanRig, isTransperantMaterials ? alphaLevel : 1);
        SetOpacity(OnNonStrikeBatsmanRig, 1);
    }

    private static void SetOpacity(SceneObject rig, float opacity)
    {
        if (rig.GetComponent<ActorFigure>() is { } figure)
        {
            figure.Opacity = opacity;
        }
    }

    /// <summary>Takes a review's marks off bats and pads.</summary>
    public void HideAllBatDecals()
    {
        foreach (var rig in m_BatsmanObjects)
        {
            var parts = rig.RequireComponent<BatRenderersRef>();
            parts.LPadCollider.Object.FindDescendant("PadDecal")!.SetActive(false);
            parts.RPadCollider.Object.FindDescendant("PadDecal")!.SetActive(false);
        }
    }
}
