using Sulvaret.ContentTool;

switch (args)
{
    case ["make"]:
        var root = ContentFiles.FindRoot();
        foreach (var table in GeneratedTables.Make(new ContentFolder(root)))
        {
            var file = Path.Combine(root, table.Path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            if (!File.Exists(file) || File.ReadAllText(file) != table.Text)
            {
                File.WriteAllText(file, table.Text);
                Console.WriteLine($"content/{table.Path}");
            }
        }
        return 0;

    case ["check"]:
        var faults = ContentCheck.Run(new ContentFolder(ContentFiles.FindRoot()), ContentCheck.All);
        foreach (var fault in faults)
        {
            Console.WriteLine(fault);
        }
        Console.WriteLine(faults.Count == 0 ? "No faults found." : $"{faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;

    default:
        Console.Error.WriteLine("usage: tools/content make | check");
        return 2;
}
