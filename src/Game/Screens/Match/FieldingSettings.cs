using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The choice of the field while the match stands still: presets by row, single men on the plan.</summary>
public sealed class FieldingSettings : Component, IBackReceiver
{
    [Child("Body/Rows/Mode")]
    private readonly ChoiceRow mode = null!;

    [Child("Body/Rows/Type")]
    private readonly ChoiceRow type = null!;

    [Child("Body/Rows/Button_Ok")]
    private readonly Button ok = null!;

    [Child("Body/Rows/Button_Back")]
    private readonly Button back = null!;

    [Child("Body/Plan")]
    private readonly FieldPlan plan = null!;

    private static GamePlayController Match => GamePlayController.Instance;

    private static PresetFieldingArrangement Field => Match.objFieldingArrangement;

    protected override void OnCreated()
    {
        mode.Changed += chosen => Show(() => Field.SetFieldingMode(chosen));
        type.Changed += chosen => Show(() => Field.SetFieldingType(chosen));
        plan.Dropped += (man, place) => Show(() =>
        {
            if (!Field.IsLegalPlaceMent(place, man, out var reason))
            {
                GameManager.Instance.showToastOnUiThread(reason);
            }
        });
        ok.Clicked += () => Close(Field.OnOkButtonClick);
        back.Clicked += () => Close(Field.OnBackButtonClick);
    }

    protected override void OnEnabled()
    {
        if (GamePlayController.Existing is { m_MatchInfo: not null })
        {
            Show(Field.RememberField);
        }
    }

    bool IBackReceiver.OnBackKey()
    {
        back.Click();
        return true;
    }

    private void Show(Action change)
    {
        change();
        mode.Offer(Field.OfferedModes, Field.m_iFieldingMode);
        type.Offer(Field.OfferedTypes, Field.m_iFieldingType);
    }

    private void Close(Action end)
    {
        end();
        World.Interface.Screens.Close(this);
        Match.Flow.Report(Ending.FieldChosen);
    }
}
