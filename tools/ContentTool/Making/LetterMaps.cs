using static Sulvaret.Game.GameDataReader;

namespace Sulvaret.ContentTool;

/// <summary>
/// Generates the position of each letter and digit in the lettering textures: eight per row, from the top left.
/// </summary>
internal static class LetterMaps
{
    private const string Letters = " -ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

    private const int Columns = 8, Rows = 5;

    public static IEnumerable<GeneratedTable> Make()
    {
        // Shirt numbers have their own keys: "S" for a single digit, and "DL" and "DR" for the left and right of two.
        var shirt = Letters[..^10].Select(letter => Entry(letter.ToString(), letter))
            .Concat(new[] { "S", "DL", "DR" }.SelectMany(place => Letters[^10..].Select(figure => Entry(place + figure, figure))));
        var plain = Letters.Select(letter => Entry(letter.ToString(), letter)).ToList();
        return
        [
            GeneratedTable.Json("Data/JerseyTextUVMapping", shirt),
            GeneratedTable.Json("Data/StumpsUVMapping", plain),
            GeneratedTable.Json("Data/PeopleUVMaps", plain),
        ];
    }

    /// <summary>Corners in the order of a cell's vertices: top left, top right, bottom left, bottom right.</summary>
    private static UVMapping Entry(string key, char letter)
    {
        var (row, column) = Math.DivRem(Letters.IndexOf(letter), Columns);
        return new UVMapping { letter = key, _uv = [Corner(0, 0), Corner(1, 0), Corner(0, 1), Corner(1, 1)] };

        Vector2DType Corner(int right, int down) => new() { x = (column + right) / (float)Columns, y = (row + down) / (float)Rows };
    }
}
