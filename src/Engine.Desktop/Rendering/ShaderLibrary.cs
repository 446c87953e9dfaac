using System.Text;
using Serilog;
using Silk.NET.OpenGL;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>
/// Loads shaders by name from content/Shaders. Words after the name become preprocessor defines, as in "ground PITCH".
/// </summary>
internal sealed class ShaderLibrary(GL gl, IResourceStore resources, ILogger log) : IDisposable
{
    private readonly Dictionary<(string Name, string Light), ShaderProgram?> programs = [];

    /// <summary>Defines that every shader gets, each written as "NAME value".</summary>
    public List<string> Switches { get; } = [];

    /// <summary>Returns the shader, or logs the reason and returns null if it is missing or does not compile.</summary>
    /// <param name="light">
    /// Defines for the lights that are on. Software renderers evaluate every branch for every pixel, so unused lights
    /// are compiled out.
    /// </param>
    public ShaderProgram? Find(string name, string light = "")
    {
        if (!programs.TryGetValue((name, light), out var program))
        {
            try
            {
                program = light.Length > 0 && !IsLit(name) ? Find(name) : new ShaderProgram(gl, Link(name + light));
            }
            catch (InvalidDataException problem)
            {
                log.Error("Shader {Shader}: {Problem}", name, problem.Message);
            }
            programs[(name, light)] = program;
        }
        return program;
    }

    public ShaderProgram Get(string name) =>
        Find(name) ?? throw new InvalidDataException($"The shader \"{name}\" cannot be used; the log says why.");

    public void Dispose()
    {
        foreach (var program in programs.Values.Distinct())
        {
            program?.Dispose();
        }
    }

    private bool IsLit(string name) => Read(name.Split(' ')[0] + ".frag").Contains("#ifdef SUN", StringComparison.Ordinal);

    private uint Link(string name)
    {
        var words = name.Split(' ');
        var head = new StringBuilder("#version 330 core\n");
        foreach (var word in Switches.Concat(words[1..]))
        {
            head.Append("#define ").Append(word).Append('\n');
        }
        // Without a vertex shader of its own, it is a full-screen pass.
        var corners = resources.ReadText($"Shaders/{words[0]}.vert") is null ? "screen.vert" : words[0] + ".vert";
        var program = gl.CreateProgram();
        try
        {
            Attach(program, ShaderType.VertexShader, corners, head.ToString());
            Attach(program, ShaderType.FragmentShader, words[0] + ".frag", head.ToString());
            gl.LinkProgram(program);
            return gl.GetProgram(program, ProgramPropertyARB.LinkStatus) != 0 ? program : throw new InvalidDataException(gl.GetProgramInfoLog(program));
        }
        catch (InvalidDataException)
        {
            gl.DeleteProgram(program);
            throw;
        }
    }

    private void Attach(uint program, ShaderType type, string file, string head)
    {
        var source = head + Read(file);
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        gl.AttachShader(program, shader);
        // OpenGL only frees it when the program is deleted.
        gl.DeleteShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
        {
            throw new InvalidDataException($"{file}: {gl.GetShaderInfoLog(shader)}");
        }
    }

    private string Read(string file)
    {
        var text = resources.ReadText("Shaders/" + file) ?? throw new InvalidDataException($"There is no content/Shaders/{file}.");
        const string include = "#include \"";
        var lines = text.Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            if (lines[i].StartsWith(include, StringComparison.Ordinal))
            {
                lines[i] = Read(lines[i][include.Length..].TrimEnd('"', '\r', ' '));
            }
        }
        return string.Join('\n', lines);
    }
}
