using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Names on the bowling button what pressing it does at the present step.</summary>
public sealed class BowlingStepCaption : Component, IFrameStep
{
    [Child("panel/Caption")]
    private readonly Text caption = null!;

    public void FrameStep()
    {
        caption.Value = GamePlayController.Existing?.m_BowlerController?.m_BowlerDeliveryState switch
        {
            BowlerController.BowlerDeliveryState.kAdjustPitchPointer => "PITCH IT HERE",
            BowlerController.BowlerDeliveryState.kAdjustSwingOrSpin => "OK",
            _ => "BOWL",
        };
    }
}
