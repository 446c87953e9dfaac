using System.Diagnostics;
using Serilog;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;
using Sulvaret.Game;

var content = ContentFolder.Find();
var log = new LoggerConfiguration().MinimumLevel.Information().WriteTo.File("/tmp/match.log").CreateLogger();
var clock = Stopwatch.StartNew();
using var world = GameWorld.Create(new WorldOptions { Resources = content, Log = log, Seed = 1, FailsFast = true });
using var entry = world.Enter();
var play = SelfPlay.Start(world, new QuickMatch("INDIA", "AUSTRALIA", 2));
Console.WriteLine($"loaded {clock.ElapsedMilliseconds} ms");
for (var i = 0; !play.IsOver && !play.IsStuck; i++) { play.Step(); }
var state = GamePlayController.Instance.m_MatchInfo;
Console.WriteLine($"over {play.IsOver} stuck {play.IsStuck} {clock.ElapsedMilliseconds} ms, game {world.Clock.Time:0}");
foreach (var i in state.inningsData.Take(2)) Console.WriteLine($"{i.TotalRuns}-{i.TeamWickets} {i.TeamBallsFaced}b {i.RunsInAOver}");
Console.WriteLine($"focus {world.Interface.Focus?.Object} paused {GamePlayController.Instance.mb_IsGamePaused} started {GamePlayController.Instance.isMatchStarted} ts {world.Clock.TimeScale}");
foreach (var o in world.Scenes.FindAll<Sulvaret.Engine.Interface.FocusScope>()) Console.WriteLine(o.Object);
