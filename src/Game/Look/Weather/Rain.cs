using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Random;

namespace Sulvaret.Game;

/// <summary>The falling rain. Its shader keeps it centred on the camera.</summary>
public static class Rain
{
    private const int Drops = 3000;

    public static SceneObject Build(SceneObject parent)
    {
        var rain = new SceneObject("Rain", parent);
        rain.AddComponent(new MeshRenderer
        {
            Mesh = rain.World.Resources.Shared("rain", MakeStreaks),
            Material = new Material("rain")
            {
                Blend = BlendMode.Alpha,
                Order = 50,
                WritesDepth = false,
                IsDoubleSided = true,
                Color = new Color(0.82f, 0.87f, 0.92f, 0.34f),
            },
        });
        rain.AddComponent<Overcast>();
        rain.SetActive(false);
        return rain;
    }

    private static Mesh MakeStreaks()
    {
        // Rain is purely visual, so it doesn't use the match's random numbers.
        var random = new RandomSource(1);
        var mesh = new MeshDraft();
        for (var drop = 0; drop < Drops; drop++)
        {
            var place = new Vector3(random.Value, random.Value, random.Value);
            var first = mesh.Count;
            for (var corner = 0; corner < 4; corner++)
            {
                var uv = new Vector3(corner is 0 or 3 ? -1 : 1, corner / 2, 0);
                mesh.Add(new MeshVertex(place, Vector3.UnitY, uv, Rgba.White, Rgba.White));
            }
            mesh.Quad(first, first + 1, first + 2, first + 3);
        }
        return mesh.ToMesh("rain");
    }
}
