using Sulvaret.Engine.Resources;
using Sulvaret.Game;
using Shot = Sulvaret.Game.BatsmanAnimationData.AnimationIndex;

namespace Sulvaret.Desktop;

/// <summary>Simulates one delivery headless and prints its flight, what it touched and where it went.</summary>
internal static class DeliveryCommand
{
    public static int Run(IReadOnlyList<string> words)
    {
        var options = new Options(words, "bowler", "kind", "x", "z", "speed", "movement", "shot", "early", "seed", "every", "arm", "side", "striker");
        var delivery = new DeliveryBench.Delivery(
            Kind(options, "bowler", BowlerController.BowlerType.kFast),
            Kind(options, "kind", BowlerController.BowlingDeliveryType.kStraight),
            options.Number("x", -0.1f),
            options.Number("z", 4),
            options.Number("speed", 0.6f),
            options.Number("movement", 0.5f))
        {
            Arm = Kind(options, "arm", BowlerController.BowlerArm.kRight),
            Side = Kind(options, "side", BowlerController.BowlingSide.kOverTheWicket),
            Striker = Kind(options, "striker", BatsmanController.BatsmanHand.kRightHand),
        };
        var shot = Kind(options, "shot", Shot.kNone);
        var every = options.Number("every", 0.1f);

        using var bench = new DeliveryBench(ContentFolder.Find(), (ulong)options.Whole("seed", 1, least: 0));
        bench.Release(delivery);
        var ball = bench.Ball;
        var (next, touched, last, before) = (0f, "", ball.Transform.Position, 0f);
        foreach (var now in bench.Steps(shot, options.Number("early", 0)))
        {
            var (place, touches) = (ball.Transform.Position, Touches(ball));
            var speed = (place - last).Length() / (now - before) * 3.6f;
            (last, before) = (place, now);
            if (touches == touched && (now < next || speed == 0))
            {
                continue;
            }
            Console.WriteLine($"{now,6:F3} s  x {place.X,7:F2}  height {place.Y,6:F2}  z {place.Z,7:F2}  {speed,5:F0} km/h  {touches}");
            (touched, next) = (touches, now + every);
        }
        return 0;
    }

    private static string Touches(Ball ball)
    {
        (bool Is, string Name)[] all =
        [
            (ball.mb_HitGround, "ground"), (ball.mb_HitBat, "bat"), (ball.mb_HitPad, "pad"), (ball.mb_HitBody, "body"), (ball.mb_HitStumps, "stumps"),
        ];
        return string.Join(", ", all.Where(touch => touch.Is).Select(touch => touch.Name));
    }

    // The enum names start with a "k", which the user may leave out.
    private static T Kind<T>(Options options, string name, T otherwise)
        where T : struct, Enum
    {
        if (options.Text(name) is not { } text)
        {
            return otherwise;
        }
        return (Enum.TryParse<T>("k" + text, ignoreCase: true, out var kind) || Enum.TryParse(text, ignoreCase: true, out kind)) && Enum.IsDefined(kind)
            ? kind
            : throw new UsageException($"--{name} takes one of: {string.Join(", ", Enum.GetNames<T>().Select(known => known.TrimStart('k')))}");
    }
}
