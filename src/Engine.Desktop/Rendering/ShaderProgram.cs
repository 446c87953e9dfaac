using System.Numerics;
using Silk.NET.OpenGL;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>A linked shader program, with its uniforms looked up by name.</summary>
internal sealed class ShaderProgram : IDisposable
{
    private const int SharedUnits = 8;

    // These units are bound once per camera rather than per material.
    public const int ShadowMapUnit = SharedUnits;
    public const int GroundLightUnit = SharedUnits + 1;
    public const int BonesUnit = SharedUnits + 2;

    private readonly GL gl;
    private readonly uint handle;
    private readonly Dictionary<string, int> locations = [];
    private readonly List<(string Name, bool IsArray)> samplers = [];
    private readonly List<(string Name, int Location)> values = [];

    public ShaderProgram(GL gl, uint handle)
    {
        this.gl = gl;
        this.handle = handle;
        var frameBlock = gl.GetUniformBlockIndex(handle, "Frame");
        if (frameBlock != uint.MaxValue)
        {
            gl.UniformBlockBinding(handle, frameBlock, 0);
        }
        gl.UseProgram(handle);
        gl.GetProgram(handle, ProgramPropertyARB.ActiveUniforms, out var count);
        for (uint i = 0; i < count; i++)
        {
            var name = gl.GetActiveUniform(handle, i, out _, out var type);
            var location = gl.GetUniformLocation(handle, name);
            if (location < 0)
            {
                continue;
            }
            locations[name] = location;
            switch (name)
            {
                case "shadowMap":
                    gl.Uniform1(location, ShadowMapUnit);
                    break;
                case "groundLight":
                    gl.Uniform1(location, GroundLightUnit);
                    break;
                case "bones":
                    gl.Uniform1(location, BonesUnit);
                    break;
                default:
                    if (type == UniformType.FloatVec4)
                    {
                        values.Add((name, location));
                    }
                    else if (type is UniformType.Sampler2D or UniformType.Sampler2DArray)
                    {
                        gl.Uniform1(location, samplers.Count);
                        samplers.Add((name, type == UniformType.Sampler2DArray));
                    }
                    break;
            }
        }
        MainTextureUnit = UnitOf("mainTexture");
    }

    /// <summary>The texture unit of a post-processing shader's input image; -1 if it has none.</summary>
    public int MainTextureUnit { get; }

    public void Dispose() => gl.DeleteProgram(handle);

    public void Use() => gl.UseProgram(handle);

    public void Use(Material material, TextureCache textures)
    {
        Use();
        // Set every uniform, or it would keep its value from the previous material.
        foreach (var (name, location) in values)
        {
            gl.Uniform4(location, name == "color" ? material.Color.ToVector() : material.Values.GetValueOrDefault(name));
        }
        for (var unit = 0; unit < samplers.Count; unit++)
        {
            var (name, isArray) = samplers[unit];
            textures.Bind(unit, material.Textures.GetValueOrDefault(name), isArray);
        }
    }

    /// <summary>The texture unit that a sampler reads.</summary>
    public int UnitOf(string name) => samplers.FindIndex(sampler => sampler.Name == name);

    public void Set(string name, Vector4 value)
    {
        if (locations.TryGetValue(name, out var location))
        {
            gl.Uniform4(location, value);
        }
    }

    public void Set(string name, int first, int second)
    {
        if (locations.TryGetValue(name, out var location))
        {
            gl.Uniform2(location, first, second);
        }
    }

    public unsafe void Set(string name, Matrix4x4 value)
    {
        if (locations.TryGetValue(name, out var location))
        {
            gl.UniformMatrix4(location, 1, false, (float*)&value);
        }
    }
}
