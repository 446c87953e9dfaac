using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Asks before something that cannot be taken back. The back key is a "no".</summary>
public sealed class QuestionPanel : Component, IBackReceiver
{
    [Child("Content/Answers/Button_No")]
    private readonly Button no = null!;

    [Child("Content/Answers/Button_Yes")]
    private readonly Button yes = null!;

    private Action? onYes;

    public void Ask(Action whenYes)
    {
        onYes = whenYes;
        Object.SetActive(true);
    }

    protected override void OnCreated()
    {
        no.Clicked += () => Answer(null);
        yes.Clicked += () => Answer(onYes);
    }

    bool IBackReceiver.OnBackKey()
    {
        Answer(null);
        return true;
    }

    private void Answer(Action? action)
    {
        SoundManager.Instance.PlaySoundWithFileName("click");
        Object.SetActive(false);
        action?.Invoke();
    }
}
