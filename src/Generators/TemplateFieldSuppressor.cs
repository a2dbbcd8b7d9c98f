using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Brinecast.Generators;

/// <summary>
/// Silences the warnings about fields without a value for the widgets of views, if they are readonly. The compiler can't see that a template sets
/// them, and `./test` tells which ones a template forgot. Any other field without a value still gets its warning.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class TemplateFieldSuppressor : DiagnosticSuppressor
{
    static readonly ImmutableArray<SuppressionDescriptor> Warnings =
    [
        new("TemplateField1", "CS8618", "The template sets it."),        // warns that the field may be null
        new("TemplateField2", "CS0649", "The template sets it."),        // warns that the field is never assigned
    ];

    public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions => Warnings;

    public override void ReportSuppressions(SuppressionAnalysisContext context)
    {
        foreach (var found in context.ReportedDiagnostics)
        {
            if (found.Location.SourceTree is not { } file) continue;
            var declaration = file.GetRoot().FindNode(found.Location.SourceSpan);
            if (context.GetSemanticModel(file).GetDeclaredSymbol(declaration) is IFieldSymbol { IsReadOnly: true } field
                && Is("View", field.ContainingType) && Is("Widget", field.Type))
                context.ReportSuppression(Suppression.Create(Warnings[found.Id == "CS8618" ? 0 : 1], found));
        }
    }

    static bool Is(string name, ITypeSymbol? type)
    {
        for (; type != null; type = type.BaseType)
            if (type.Name == name && type.ContainingNamespace.ToString() == "Brinecast.Engine") return true;
        return false;
    }
}
