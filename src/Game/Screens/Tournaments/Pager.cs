using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Pages through a long list. Hidden if everything fits on one page.</summary>
public sealed class Pager : Component
{
    [Child("Less")]
    private readonly Button less = null!;

    [Child("More")]
    private readonly Button more = null!;

    private int size;
    private int count;

    /// <summary>Raised with the index of the first item to show.</summary>
    public event Action<int>? Changed;

    public int First { get; private set; }

    /// <param name="number">The total number of items.</param>
    /// <param name="room">How many items fit on a page.</param>
    /// <param name="seen">The index of an item that must be visible at first.</param>
    public void Offer(int number, int room, int seen = 0)
    {
        (count, size) = (number, room);
        Object.SetActive(number > room);
        TurnTo(seen - (room / 2));
    }

    protected override void OnCreated()
    {
        less.Clicked += () => TurnTo(First - size);
        more.Clicked += () => TurnTo(First + size);
    }

    private void TurnTo(int first)
    {
        First = Math.Clamp(first, 0, Math.Max(0, count - size));
        (less.Interactable, more.Interactable) = (First > 0, First + size < count);
        Object.Write("Says", $"ROUNDS {First + 1} TO {Math.Min(count, First + size)} OF {count}");
        Changed?.Invoke(First);
    }
}
