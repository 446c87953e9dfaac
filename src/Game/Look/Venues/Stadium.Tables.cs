using System.Text.Json.Serialization;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Game;

public sealed partial class Stadium
{
    private const string kDataRootPath = "Data/Stadium/";

    /// <summary>A ground's light at a time of day: which sky it has, and the colours of sky, horizon and grass.</summary>
    /// <param name="folder">The ground's own tables; empty for those that share the general ones.</param>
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

    /// <summary>The first three rows give the light that comes from above, from the horizon and from below, the
    /// fourth what is left of it in a man's shadow, and in its alpha how strong that shadow is.</summary>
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

        /// <summary>The <see cref="VenueHour"/> whose sun and clouds are seen.</summary>
        [JsonPropertyName("Material")]
        public string material { get; init; } = "";
    }
}
