/*
 * Sets the opacity of both batsmen's figures and switches off the decals below their pads. The
 * last flag and alpha are kept in two fields, so an unchanged request does no work.
 */
namespace Sulvaret.Game;

// How the two men look.
public partial class BatsmanController
{
    private bool isTransperantMaterials;
    private float alphaLevel = 1;

    public void SetFacemapTexture(int strikeIndex)
    {
    }

    public void SetBatTexture(bool onlyUserBat)
    {
    }

    /// <summary>Lets a camera behind the striker see through him.</summary>
    public void setMaterialsForOnStrikeBatsman(bool istransperant, float alpha)
    {
        // Both values must match, so a new alpha takes effect even while he is already
        // see-through.
        if (isTransperantMaterials == istransperant && alphaLevel == alpha)
        {
            return;
        }
        isTransperantMaterials = istransperant;
        alphaLevel = alpha;
        SetOpacity(OnStrikeBatsmanRig, istransperant ? alpha : 1);
        // Clears a fade that this man may still carry from his time on strike.
        SetOpacity(OnNonStrikeBatsmanRig, 1);
    }

    private static void SetOpacity(SceneObject rig, float opacity)
    {
        // A rig without a figure is passed over.
        if (rig.GetComponent<ActorFigure>() is { } figure)
        {
            figure.Opacity = opacity;
        }
    }

    public void HideAllBatDecals()
    {
        foreach (var rig in m_BatsmanObjects)
        {
            var parts = rig.RequireComponent<BatRenderersRef>();
            foreach (var pad in (Transform[])[parts.LPadCollider.Transform, parts.RPadCollider.Transform])
            {
                pad.Children[0].Children[0].Object.SetActive(false);
            }
        }
    }
}
