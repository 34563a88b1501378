namespace Tarnwick.Border;

using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

/// <summary>Fails the build where the current game uses side code. The doors are the files that <c>.editorconfig</c> excuses.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class BorderGuard : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Crossing = new(
        "TW0001",
        "The current game uses older or demo code",
        "'{0}' is in an older/ or demos/ folder, which the current game must not use. Move what both need out of that folder.",
        "Design",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Crossing];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(start =>
        {
            IEnumerable<IAssemblySymbol> assemblies =
                [start.Compilation.Assembly, .. start.Compilation.SourceModule.ReferencedAssemblySymbols];
            HashSet<INamedTypeSymbol> sideTypes = new(assemblies.SelectMany(SideCode.TypesOf), SymbolEqualityComparer.Default);

            // Asking what a name means is slow, so only those that could lead across are asked about.
            HashSet<string> suspects = [.. sideTypes.SelectMany(NamesThatLeadTo)];
            start.RegisterSemanticModelAction(file => Check(file, sideTypes, suspects));
        });
    }

    /// <summary>An extension member is reached without naming its class.</summary>
    private static IEnumerable<string> NamesThatLeadTo(INamedTypeSymbol type) =>
        type.MightContainExtensionMethods ? [type.Name, .. type.MemberNames] : [type.Name];

    private static void Check(SemanticModelAnalysisContext file, HashSet<INamedTypeSymbol> sideTypes, HashSet<string> suspects)
    {
        SemanticModel model = file.SemanticModel;
        if (SideCode.Holds(model.SyntaxTree))
            return;

        foreach (SyntaxToken name in model.SyntaxTree.GetRoot().DescendantTokens().Where(token => suspects.Contains(token.ValueText)))
        {
            // A declaration is checked too: a partial class must not have a part on each side.
            ISymbol? meant = name.Parent is BaseTypeDeclarationSyntax declaration
                ? model.GetDeclaredSymbol(declaration)
                : model.GetSymbolInfo(name.Parent!).Symbol;
            if (OutermostTypeOf(meant) is { } type && sideTypes.Contains(type))
                file.ReportDiagnostic(Diagnostic.Create(Crossing, name.GetLocation(), type.Name));
        }
    }

    private static INamedTypeSymbol? OutermostTypeOf(ISymbol? symbol) =>
        symbol?.ContainingType is { } outer ? OutermostTypeOf(outer) : symbol?.OriginalDefinition as INamedTypeSymbol;
}
