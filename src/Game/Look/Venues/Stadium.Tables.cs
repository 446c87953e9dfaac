using System.Text.Json.Serialization;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Game;

public sealed partial class Stadium
{
    private const string kDataRootPath = "Data/Stadium/";

    /// <summary>Reads a ground's lighting for a time of day: its sky, and its sky, horizon and grass colours.</summary>
    /// <param name="folder">The ground's table folder, or empty to use the shared tables.</param>
    internal static VenueHour ReadHour(IResourceStore resources, string folder, GameManager.StadiumMode mode)
    {
        var sky = DataTable.Read<StadiumSkyboxData>(resources, kDataRootPath + folder + "Skybox").First(row => row.time == mode.ToString());
        var colors = DataTable.Read<StadiumTextureData>(resources, kDataRootPath + folder + mode);
        return VenueHour.Named(sky.material) with
        {
            Name = mode.ToString(), Zenith = colors[0].Light, Horizon = colors[1].Light, Grass = colors[2].Light,
            Shadow = colors[3].Light, ShadowStrength = MathUtilities.GetColorFromHex(colors[3].textureColor).A,
        };
    }

    /// <summary>
    /// The first three rows are the light from above, from the horizon and from below. The fourth is the light in a player's shadow, with
    /// the shadow's strength in alpha.
    /// </summary>
    internal sealed record StadiumTextureData
    {
        [JsonPropertyName("Object")]
        public string objectName { get; init; } = "";

        [JsonPropertyName("Color")]
        public string textureColor { get; init; } = "";

        public Vector3 Light => ((Rgba)MathUtilities.GetColorFromHex(textureColor)).ToLinear();
    }

    internal sealed record StadiumSkyboxData
    {
        [JsonPropertyName("Time")]
        public string time { get; init; } = "";

        /// <summary>The name of the <see cref="VenueHour"/> that provides the sun and clouds.</summary>
        [JsonPropertyName("Material")]
        public string material { get; init; } = "";
    }
}
