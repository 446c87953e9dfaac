namespace Sulvaret.Game;

/// <summary>Plays on without play: an estimate of runs, balls and wickets, spread over the men who would have played.</summary>
public static class CSimulator
{
    public static void Simulate(SimulationType iSimulationType) => throw new NotImplementedException();
}
