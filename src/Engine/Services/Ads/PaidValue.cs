namespace Sulvaret.Engine.Services;

/// <summary>What an advertiser paid for one showing.</summary>
/// <param name="Micros">In millionths of the currency unit.</param>
/// <param name="Source">Which of the service's sources supplied the ad.</param>
public readonly record struct PaidValue(long Micros, string Currency, int Precision, string Source);
