using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A short message over everything else. A new one takes the place of the one that shows.</summary>
public sealed class ToastUIHandler : Manager<ToastUIHandler>
{
    private Text? m_MessageText;
    private Animator? m_Animator;

    /// <summary>The last message, also where there is no panel to show it on.</summary>
    public string Message { get; private set; } = "";

    protected override void OnCreated()
    {
        base.OnCreated();
        var panel = Object.FindChild("Panel");
        m_Animator = panel?.GetComponent<Animator>();
        m_MessageText = panel?.FindChild("TextMessage")?.GetComponent<Text>();
    }

    public void ShowMessage(string message)
    {
        Message = message;
        if (m_MessageText is not null)
        {
            m_MessageText.Value = message;
        }
        m_Animator?.ResetTrigger("DefaultTrigger");
        m_Animator?.SetTrigger("DefaultTrigger");
    }
}
