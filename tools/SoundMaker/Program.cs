using Sulvaret.SoundMaker;
using static Sulvaret.SoundMaker.Throat;

// Makes every sound of the game into a folder (content/Sounds). The same seed makes the same files.
if (args.Length != 1)
{
    Console.Error.WriteLine("usage: SoundMaker FOLDER");
    return 2;
}
var folder = args[0];
Directory.CreateDirectory(folder);

Make("defense_shot", 0.5f, (hit, _) => hit.Bat(0.1f));
Make("stroke_shot", 0.75f, (hit, _) => hit.Bat(0.6f));
Make("perfect_shot", 0.95f, (hit, _) => hit.Bat(1));
Make("edge", 0.5f, (hit, _) => hit.Edge());
Make("ball_hit_pad", 0.7f, (hit, _) => hit.Pad());
Make("keeper_glove_catch", 0.6f, (hit, _) => hit.Glove());
Make("bowled_normal", 0.75f, (hit, _) => hit.Stumps(0.35f));
Make("bowled_92", 0.9f, (hit, _) => hit.Stumps(1));
Make("fast_bowler_foot_sound", 0.35f, (hit, _) => hit.Step());
Make("fasterRunning", 0.4f, (hit, _) => hit.RunUp(3.6f, 2.4f, 4.2f));
Make("mediumRunning", 0.35f, (hit, _) => hit.RunUp(2.8f, 2.2f, 3.6f));
Make("click", 0.3f, (hit, _) => hit.Ring(0.07f, (1240, 1, 0.02f), (620, 0.6f, 0.03f)));
// Under the interface's click: a wooden tick, a knock on the board, a tin plate hung up.
Make("focus", 0.09f, (hit, _) => hit.Ring(0.035f, (1850, 1, 0.010f), (900, 0.5f, 0.014f)));
Make("refuse", 0.28f, (hit, _) => hit.Ring(0.16f, (155, 1, 0.09f), (236, 0.6f, 0.06f), (610, 0.15f, 0.02f)));
Make("plate", 0.22f, (hit, _) => hit.Ring(0.14f, (1420, 0.6f, 0.05f), (2270, 0.5f, 0.035f), (3510, 0.3f, 0.02f), (330, 0.8f, 0.04f)));

Make("appeal", 0.8f, (_, crowd) => crowd.Appeal());
Make("running_yes", 0.55f, (_, crowd) => crowd.Call(0.3f, 210, true, I, E, E));
Make("callForCatch", 0.6f, (_, crowd) => crowd.Call(0.5f, 240, false, A, I, I));
Make("duck_quack_sound", 0.5f, (_, crowd) => crowd.Quack());

Make("boundary", 0.7f, (_, crowd) => crowd.Cheer(3.2f, 0.45f));
Make("boundary1", 0.75f, (_, crowd) => crowd.Cheer(3.6f, 0.6f));
Make("oneBounce4", 0.75f, (_, crowd) => crowd.Cheer(3.4f, 0.55f));
Make("SixSFX", 0.85f, (_, crowd) => crowd.Cheer(4.4f, 0.95f));
Make("Six", 0.85f, (_, crowd) => crowd.Cheer(4.8f, 1));
Make("crowd_out_other", 0.8f, (_, crowd) => crowd.Cheer(4, 0.8f));
Make("catchOut", 0.8f, (_, crowd) => crowd.Cheer(3.8f, 0.75f));
Make("catchOut1", 0.8f, (_, crowd) => crowd.Cheer(4.2f, 0.8f));
Make("edgeCaught", 0.8f, (_, crowd) => crowd.Cheer(3.4f, 0.7f));
Make("lbw", 0.75f, (_, crowd) => crowd.Cheer(3.4f, 0.65f));
Make("lbw1", 0.75f, (_, crowd) => crowd.Cheer(3.6f, 0.65f));
Make("lbw2", 0.75f, (_, crowd) => crowd.Cheer(3.2f, 0.7f));
Make("lbwNotOut", 0.6f, (_, crowd) => crowd.Sigh(2.2f, 1, isRising: false));
Make("ooohs", 0.65f, (_, crowd) => crowd.Sigh(1.9f, 1.1f, isRising: true));
Make("missTheBall", 0.55f, (_, crowd) => crowd.Sigh(1.7f, 1.05f, isRising: true));
Make("missTheBall1", 0.55f, (_, crowd) => crowd.Sigh(2, 1, isRising: true));
Make("between2Fielder", 0.6f, (_, crowd) => crowd.Cheer(2.4f, 0.3f));
Make("double", 0.5f, (_, crowd) => crowd.Applause(2.2f, 0.7f));
Make("thirdmanSingle", 0.4f, (_, crowd) => crowd.Applause(1.6f, 0.4f));
Make("saveBoundary", 0.6f, (_, crowd) => crowd.Applause(3, 1));
Make("fieldingClapping", 0.55f, (_, crowd) => crowd.Applause(3.4f, 0.8f));
Make("dot", 0.3f, (_, crowd) => crowd.Applause(1.4f, 0.25f));
Make("leftTheball", 0.3f, (_, crowd) => crowd.Sigh(1.4f, 0.9f, isRising: false));

Make("StadiumFirework", 0.8f, (hit, _) => hit.Firework());
Make("FireworksTournamentWin", 0.9f, (hit, _) =>
{
    var show = new Sound(7);
    foreach (var at in new[] { 0, 0.9f, 1.3f, 2.4f, 3.1f, 3.5f })
    {
        show.Add(hit.Firework(), at, 0.6f + (at * 0.1f));
    }
    return show;
});

MakeLoop("crowd_noise", 0.5f, random => new Crowd(random).Murmur(17, 420).Loop(3));
MakeLoop("auc_crowdnoise", 0.4f, random => new Crowd(random).Murmur(12, 380, isIndoors: true).Loop(2));
MakeLoop("menu_sound", 0.55f, random => new Music(random).Play(104,
    [[0, 0, 3, 7], [-4, -4, 0, 3], [3, 3, 7, 10], [-2, -2, 2, 5], [0, 0, 3, 7], [-4, -4, 0, 3], [5, 5, 8, 12], [7, 7, 11, 14]],
    [0, 99, 3, 99, 7, 99, 5, 3, 99, 0, 99, 3, 5, 99, 3, 99, 7, 99, 10, 99, 7, 5, 99, 3, 5, 99, 99, 99, 2, 99, 99, 99,
     0, 99, 3, 99, 7, 99, 12, 10, 99, 8, 99, 7, 5, 99, 3, 99, 5, 99, 8, 99, 5, 3, 99, 5, 7, 99, 99, 99, -1, 99, 2, 99]));
MakeLoop("menu_sound_dodo", 0.55f, random => new Music(random).Play(122,
    [[5, 5, 9, 12], [0, 0, 4, 7], [2, 2, 5, 9], [-2, -2, 2, 5], [5, 5, 9, 12], [0, 0, 4, 7], [-2, -2, 2, 5], [0, 0, 4, 7]],
    [9, 99, 9, 12, 99, 9, 7, 99, 7, 99, 4, 99, 7, 99, 99, 99, 5, 99, 5, 9, 99, 5, 2, 99, 5, 99, 2, 99, 5, 99, 99, 99,
     9, 99, 12, 99, 14, 99, 12, 9, 7, 99, 99, 4, 7, 99, 99, 99, 5, 99, 7, 99, 9, 99, 10, 99, 7, 99, 99, 99, 4, 99, 7, 99]));
return 0;

void Make(string name, float peak, Func<Impacts, Crowd, Sound> recipe)
{
    var random = new Random(Seed(name));
    recipe(new Impacts(random), new Crowd(random)).Finish(peak).Save(Path.Combine(folder, name + ".wav"));
}

void MakeLoop(string name, float peak, Func<Random, Sound> recipe) =>
    recipe(new Random(Seed(name))).Finish(peak, isLoop: true).Save(Path.Combine(folder, name + ".wav"));

static int Seed(string name) => name.Aggregate(17, (seed, letter) => unchecked((seed * 31) + letter));
