namespace Tarnwick.Border;

using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

/// <summary>
/// Writes into an assembly which of its types are side code. Once it is compiled nothing else tells: folders are gone, and the
/// namespaces of the two generations overlap.
/// </summary>
[Generator]
public sealed class SideTypeLister : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        IncrementalValuesProvider<string> names = context.SyntaxProvider.CreateSyntaxProvider(
            (node, _) => IsOutermostType(node) && SideCode.Holds(node.SyntaxTree),
            (found, cancellation) => SideCode.FullNameOf(found.SemanticModel.GetDeclaredSymbol(found.Node, cancellation)!));

        context.RegisterSourceOutput(names.Collect(), (output, all) => output.AddSource(
            $"{SideCode.ListKey}.g.cs",
            $"""[assembly: System.Reflection.AssemblyMetadata("{SideCode.ListKey}", "{string.Join(" ", all.Distinct())}")]"""));
    }

    private static bool IsOutermostType(SyntaxNode node) =>
        node is BaseTypeDeclarationSyntax or DelegateDeclarationSyntax && node.Parent is not TypeDeclarationSyntax;
}
