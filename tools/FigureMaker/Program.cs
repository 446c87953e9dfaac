using Sulvaret.FigureMaker;
using Sulvaret.Game;

// Generates the cricketers' bodies and gear. Arguments: the output folder, then optionally the models to make.
var (folder, wanted) = (args[0], args[1..]);
var models = Wardrobe.Models().Where(model => wanted.Length == 0 || wanted.Contains(model.Name)).ToList();
if (models.Count < wanted.Length)
{
    Console.Error.WriteLine($"These can be made: {string.Join(", ", Wardrobe.Models().Select(static model => model.Name))}");
    return 2;
}
foreach (var (name, parts) in models)
{
    var (near, far) = (MeshBuilder.Build(name, parts, isFar: false), MeshBuilder.Build(name, parts, isFar: true));
    using var file = File.Create(Path.Combine(folder, name + ".body"));
    BodyFile.Write(file, near, far);
    Console.WriteLine($"{name}: {near.Indices.Length / 3} and {far.Indices.Length / 3} triangles, {file.Length / 1024} KB");
}
return 0;
