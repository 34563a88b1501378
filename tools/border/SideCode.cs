namespace Tarnwick.Border;

using Microsoft.CodeAnalysis;

/// <summary>The older generation and the demos: whatever lies in a folder of one of those names.</summary>
internal static class SideCode
{
    /// <summary>The key of the assembly metadata that lists an assembly's side types by their full names, with spaces between.</summary>
    public const string ListKey = "SideTypes";

    private static readonly string[] Folders = ["older", "demos"];

    /// <summary>Only folders below <c>src</c> count, so that it does not matter where the checkout is.</summary>
    public static bool Holds(SyntaxTree file) =>
        file.FilePath.Split('/', '\\').AsEnumerable().Reverse().TakeWhile(folder => folder != "src").Any(Folders.Contains);

    public static string FullNameOf(ISymbol type) =>
        type.ContainingNamespace.IsGlobalNamespace ? type.MetadataName : $"{type.ContainingNamespace}.{type.MetadataName}";

    public static IEnumerable<INamedTypeSymbol> TypesOf(IAssemblySymbol assembly) =>
        assembly.GetAttributes()
            .Where(attribute => attribute.ConstructorArguments.Length == 2 && attribute.ConstructorArguments[0].Value is ListKey)
            .SelectMany(attribute => ((string)attribute.ConstructorArguments[1].Value!).Split(' '))
            .Select(assembly.GetTypeByMetadataName)
            .OfType<INamedTypeSymbol>();
}
