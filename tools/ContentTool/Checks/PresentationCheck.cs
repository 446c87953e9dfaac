namespace Sulvaret.ContentTool;

/// <summary>Checks cutscenes, lettering and the venues' times of day.</summary>
internal sealed class PresentationCheck : IContentCheck
{
    private const string Scenes = "Data/GamePlay/Cutscenes";

    public void Run(ContentReport report)
    {
        CheckScenes(report, report.Tables);
        CheckLetters(report, "Data/JerseyTextUVMapping", report.Tables.m_JerseyTextUVMapping);
        foreach (var venue in new[] { "Data/Stadium/CapeTown/", "Data/Stadium/" })
        {
            CheckVenue(report, venue);
        }
    }

    private static void CheckScenes(ContentReport report, GameDataReader tables)
    {
        var rows = tables.m_CutSceneData;
        var models = tables.SceneModels.ToDictionary(static model => model.Name, static model => model.Figures.Select(static figure => figure.Name).ToHashSet());
        for (var id = 0; id < rows.Count; id++)
        {
            var row = rows[id];
            int[] lengths = [row.cutScenePlayersToDisable.Count, row.cutScenePlayersTypes.Count, row.cutScenePlayersHasBall.Count];
            report.Require(row.cutSceneId == id, Scenes, id, $"the id is {row.cutSceneId} instead of {id}");
            report.Require(lengths.All(length => length == row.cutScenePlayers.Count), Scenes, id, "the lists of its players differ in length");
            report.Require(tables.SceneShots.Any(shot => shot.Trigger == row.cutSceneCamAnimTrigger), Scenes, id, $"there is no shot \"{row.cutSceneCamAnimTrigger}\"");
            foreach (var player in row.cutScenePlayers)
            {
                report.Require(
                    models.GetValueOrDefault(row.cutSceneFbxName)?.Contains(player) ?? false, Scenes, id, $"the model \"{row.cutSceneFbxName}\" has no {player}");
            }
        }
    }

    private static void CheckLetters(ContentReport report, string path, IReadOnlyDictionary<string, IReadOnlyList<GameDataReader.Vector2DType>> letters)
    {
        var figures = Enumerable.Range(0, 10).SelectMany(figure => new[] { $"S{figure}", $"DL{figure}", $"DR{figure}" });
        foreach (var key in "ABCDEFGHIJKLMNOPQRSTUVWXYZ -".Select(letter => letter.ToString()).Concat(figures).Where(key => !letters.ContainsKey(key)))
        {
            report.FaultInFile(path, $"there is no \"{key}\"");
        }
        if (letters.Values.Select(corners => corners.Count).Distinct().Count() > 1)
        {
            report.FaultInFile(path, "every letter needs the same number of corners");
        }
    }

    private static void CheckVenue(ContentReport report, string folder)
    {
        var skies = DataTable.Read<Dictionary<string, string>>(report.Resources, folder + "Skybox");
        foreach (var mode in Enum.GetNames<GameManager.StadiumMode>())
        {
            if (skies.All(sky => sky["Time"] != mode))
            {
                report.FaultInFile(folder + "Skybox", $"there is no sky for {mode}");
            }
            var rows = DataTable.Read<Dictionary<string, string>>(report.Resources, folder + mode);
            for (var row = 0; row < rows.Count; row++)
            {
                report.Require(row >= 3 || rows[row]["Object"].StartsWith("Ambient", StringComparison.Ordinal), folder + mode, row, "the first three rows must be the sky, horizon and ground light");
                report.Require(row != 3 || rows[row]["Object"] == "Shadow", folder + mode, row, "the fourth row must be the shadow");
                report.Require(rows[row]["Color"] is var color && (color == "" || Color.TryParse(color, out _)), folder + mode, row, $"\"{rows[row]["Color"]}\" is not a colour");
            }
        }
    }
}
