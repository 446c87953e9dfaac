using System.Runtime.CompilerServices;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Sulvaret.Game.Tests;

/// <summary>Who looks for something below its floor finds it there, and whoever changes an upper floor breaks nothing below.</summary>
public sealed class FloorsTests
{
    // Each uses only those before it.
    private static readonly string[] Floors = ["Data", "Rules", "Look", "Play", "Screens", "Views"];

    private static readonly string Source = Path.GetFullPath(Path.Combine(Here(), "../../../src/Game"));

    [Fact]
    public void No_floor_uses_one_that_stands_on_it()
    {
        var usings = Directory.EnumerateFiles(Path.Combine(Source, "obj"), "*.GlobalUsings.g.cs", SearchOption.AllDirectories).First();
        SyntaxTree[] files = [.. Floors.SelectMany(static floor => Directory.EnumerateFiles(Path.Combine(Source, floor), "*.cs", SearchOption.AllDirectories))
            .Append(usings)
            .Select(static file => CSharpSyntaxTree.ParseText(File.ReadAllText(file), new CSharpParseOptions(LanguageVersion.Preview), file))];
        var references = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Where(static library => Path.GetFileName(library) != "Sulvaret.Game.dll")
            .Select(static library => MetadataReference.CreateFromFile(library));
        var game = CSharpCompilation.Create("game", files, references, new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));

        // What does not compile has no meaning to look at.
        Assert.DoesNotContain(game.GetDiagnostics(), static message => message.Severity == DiagnosticSeverity.Error);
        string[] uses = [.. files.AsParallel().SelectMany(file => FindUpwardUses(game.GetSemanticModel(file)))];
        Assert.True(uses.Length == 0, string.Join('\n', uses));
    }

    private static IEnumerable<string> FindUpwardUses(SemanticModel file)
    {
        var path = file.SyntaxTree.FilePath;
        foreach (var name in file.SyntaxTree.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>())
        {
            // A type in several parts stands on the floor of its lowest part, each member where it is written.
            if (file.GetSymbolInfo(name).Symbol is INamedTypeSymbol or IMethodSymbol or IPropertySymbol or IFieldSymbol or IEventSymbol
                && file.GetSymbolInfo(name).Symbol!.OriginalDefinition.DeclaringSyntaxReferences is { Length: > 0 } places
                && places.Min(static place => FloorOf(place.SyntaxTree.FilePath)) > FloorOf(path))
            {
                yield return $"{Path.GetRelativePath(Source, path)}:{name.GetLocation().GetLineSpan().StartLinePosition.Line + 1} uses {name}";
            }
        }
    }

    private static string Here([CallerFilePath] string file = "") => file;

    private static int FloorOf(string file) => Array.IndexOf(Floors, Path.GetRelativePath(Source, file).Split(Path.DirectorySeparatorChar)[0]);
}
