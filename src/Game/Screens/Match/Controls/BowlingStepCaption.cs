using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Labels the bowling button with what it does at the current step.</summary>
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
