using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// A row of ground pictures, by day or night to suit the match. The selected one widens, and locked ones show the level that unlocks them.
/// </summary>
public sealed class GroundChoice : Component, IFrameStep
{
    private const float WidthWhenChosen = 3.4f;
    private const float SlideTime = 0.22f;

    private readonly List<Card> cards = [];
    private int chosen;
    private int before;
    private double changed = double.MinValue;

    public event Action<int>? Changed;

    public void Show(int ground, bool isNight)
    {
        if (cards.Count == 0)
        {
            (before, chosen) = (ground, ground);
            HangUp();
        }
        if (ground != chosen)
        {
            (before, chosen, changed) = (chosen, ground, World.Clock.RealTime);
        }
        for (var i = 0; i < cards.Count; i++)
        {
            cards[i].Button.IsChosen = i == ground;
            cards[i].Country.SetActive(i == ground);
            cards[i].Picture.Picture = $"Interface/Grounds/{Venue.All[i].Picture}-{(isNight ? "night" : "day")}";
        }
    }

    public void FrameStep()
    {
        var progress = changed == double.MinValue ? 1 : World.Interface.Motion.Progress(changed, SlideTime);
        for (var i = 0; i < cards.Count; i++)
        {
            cards[i].Place.Grow = i == chosen ? float.Lerp(1, WidthWhenChosen, progress)
                : i == before ? float.Lerp(WidthWhenChosen, 1, progress)
                : 1;
        }
    }

    private void HangUp()
    {
        for (var i = 0; i < Venue.All.Length; i++)
        {
            var (card, ground) = (Layouts.MakeCopy("GroundCard", Object), i);
            card.Name = Venue.All[i].City;
            card.RequireComponent<Text>("Name").Value = Venue.All[i].City;
            card.RequireComponent<Text>("Country").Value = Venue.All[i].Country;
            var button = card.RequireComponent<Button>();
            button.Clicked += () => Changed?.Invoke(ground);
            if (!StoreTransactionHandler.IsGroundOpen(i))
            {
                button.Interactable = false;
                card.FindChild("Lock")!.SetActive(true);
                card.RequireComponent<Text>("Lock/Level").Value = "LEVEL " + EconomyHandler.Instance.LevelThatGives(Venue.All[i].Sku);
            }
            cards.Add(new Card(
                button, card.RequireComponent<Element>(), card.RequireComponent<Image>("Frame/Picture"), card.FindChild("Country")!));
        }
    }

    private sealed record Card(Button Button, Element Place, Image Picture, SceneObject Country);
}
