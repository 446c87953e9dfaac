using Sulvaret.FigureMaker;
using Sulvaret.Game;

// Makes the cricketers' bodies and gear: "FigureMaker bodies FOLDER [name ...]" (content/Figures).
switch (args)
{
    case ["bodies", var folder, .. var names]:
        Directory.CreateDirectory(folder);
        foreach (var (name, parts) in Wardrobe.Models().Where(model => names.Length == 0 || names.Contains(model.Name)))
        {
            var (near, far) = (MeshBuilder.Build(name, parts, isFar: false), MeshBuilder.Build(name, parts, isFar: true));
            using var file = File.Create(Path.Combine(folder, name + ".body"));
            BodyFile.Write(file, near, far);
            Console.WriteLine($"{name}: {near.Indices.Length / 3} and {far.Indices.Length / 3} triangles, {file.Length / 1024} KB");
        }
        return 0;
    default:
        Console.Error.WriteLine("usage: FigureMaker bodies FOLDER [name ...]");
        return 2;
}
