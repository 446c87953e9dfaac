namespace Sulvaret.ContentTool;
public static class ContentCheck { public static List<string> Run(IResourceStore r) => []; }
