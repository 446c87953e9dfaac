namespace Sulvaret.Game;

/// <summary>What a load shows of itself. Progress is 0 to 0.9; the rest of a load is its switching on.</summary>
public interface ILoadingScreen
{
    float Progress { get; }

    string Message { get; }

    void SetActiveLoadingScreen();

    void SetProgressionOfLoading(float value, string message);

    void SetProgressionForGamePlayScene(float value);

    /// <summary>Who is about to play, and where.</summary>
    void ShowMatch(TeamInfo team, TeamInfo opponent, Venue venue);

    void ResetLoading();

    /// <summary>The load is over: the next one gets a screen of its own.</summary>
    void Remove();
}
