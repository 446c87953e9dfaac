using System.Runtime.CompilerServices;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Sulvaret.Game.Tests;

/// <summary>Checks that each layer depends only on those below it, so that changing a layer can't break a lower one.</summary>
public sealed class LayerTests
{
    // Lowest first.
    private static readonly string[] Layers = ["Data", "Rules", "Look", "Play", "Screens", "Views"];

    private static readonly string Source = Path.GetFullPath(Path.Combine(Here(), "../../../src/Game"));

    [Fact]
    public void No_layer_uses_a_higher_layer()
    {
        var usings = Directory.EnumerateFiles(Path.Combine(Source, "obj"), "*.GlobalUsings.g.cs", SearchOption.AllDirectories).First();
        SyntaxTree[] files = [.. Layers.SelectMany(static layer => Directory.EnumerateFiles(Path.Combine(Source, layer), "*.cs", SearchOption.AllDirectories))
            .Append(usings)
            .Select(static file => CSharpSyntaxTree.ParseText(File.ReadAllText(file), new CSharpParseOptions(LanguageVersion.Preview), file))];
        var references = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Where(static library => Path.GetFileName(library) != "Sulvaret.Game.dll")
            .Select(static library => MetadataReference.CreateFromFile(library));
        var game = CSharpCompilation.Create("game", files, references, new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));

        // The semantic model is only reliable if the code compiles.
        Assert.DoesNotContain(game.GetDiagnostics(), static message => message.Severity == DiagnosticSeverity.Error);
        string[] uses = [.. files.AsParallel().SelectMany(file => FindUpwardUses(game.GetSemanticModel(file)))];
        Assert.True(uses.Length == 0, string.Join('\n', uses));
    }

    private static IEnumerable<string> FindUpwardUses(SemanticModel file)
    {
        var path = file.SyntaxTree.FilePath;
        foreach (var name in file.SyntaxTree.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>())
        {
            // A partial type belongs to the layer of its lowest part; a member belongs to the layer that declares it.
            if (file.GetSymbolInfo(name).Symbol is INamedTypeSymbol or IMethodSymbol or IPropertySymbol or IFieldSymbol or IEventSymbol
                && file.GetSymbolInfo(name).Symbol!.OriginalDefinition.DeclaringSyntaxReferences is { Length: > 0 } places
                && places.Min(static place => LayerOf(place.SyntaxTree.FilePath)) > LayerOf(path))
            {
                yield return $"{Path.GetRelativePath(Source, path)}:{name.GetLocation().GetLineSpan().StartLinePosition.Line + 1} uses {name}";
            }
        }
    }

    private static string Here([CallerFilePath] string file = "") => file;

    private static int LayerOf(string file) => Array.IndexOf(Layers, Path.GetRelativePath(Source, file).Split(Path.DirectorySeparatorChar)[0]);
}
