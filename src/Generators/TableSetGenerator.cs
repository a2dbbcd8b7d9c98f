/*
 * Turns table classes into source text during compilation. RecordType is used twice, first as the
 * filter and then to read the record type, so whatever passes the filter also yields a record. The
 * matches are collected into one array, from which a single file is written, so that AllTables can
 * name every field.
 */
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Brinecast.Generators;

/// <summary>
/// Writes a part of the class TableSet: for every table class `tb_&lt;Table&gt; : BaseTable&lt;record&gt;` a field and the methods Get&lt;Table&gt;,
/// Get&lt;Table&gt;Raw and Get&lt;Table&gt;Count.
/// </summary>
[Generator(LanguageNames.CSharp)]
public sealed class TableSetGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // Matching goes by syntax alone: BaseTable has to be the first base and written without a
        // namespace. For example, tb_Cup : BaseTable<CupRow> gives (Cup, CupRow). The record is
        // copied as written, so it has to resolve inside Brinecast.Contract.
        var tables = context.SyntaxProvider.CreateSyntaxProvider(
            (node, _) => RecordType(node) != null,
            (found, _) => (Table: ((ClassDeclarationSyntax)found.Node).Identifier.Text.Substring("tb_".Length), Record: RecordType(found.Node)!));

        context.RegisterSourceOutput(tables.Collect(), (output, all) =>
        {
            if (all.IsEmpty) return;                                 // the project has no tables
            var members = new StringBuilder();
            // Ordinal order keeps the output independent of culture and of the order in which the
            // classes were found.
            var sorted = all.OrderBy(t => t.Table, System.StringComparer.Ordinal).ToList();
            foreach (var (table, record) in sorted)
                members.AppendLine($$"""
                        public readonly TableIndex<{{record}}> {{table}} = new("{{table}}");
                        public {{record}}? Get{{table}}(int index) => {{table}}.GetItemByIndex(index);
                        public TableIndex<{{record}}> Get{{table}}Raw() => {{table}};
                        public int Get{{table}}Count() => {{table}}.Count;

                    """);
            // The text in members already ends with a line break, so AllTables follows it on the
            // same template line.
            output.AddSource("TableSet.g.cs", $$"""
                #nullable enable
                namespace Brinecast.Contract;

                partial class TableSet
                {
                {{members}}    TableIndex[] AllTables() => [{{string.Join(", ", sorted.Select(t => t.Table))}}];
                }
                """);
        });
    }

    // The record type of a table class, or null for all other code.
    static string? RecordType(SyntaxNode node) =>
        node is ClassDeclarationSyntax { BaseList: { } bases } type && type.Identifier.Text.StartsWith("tb_")
        && bases.Types[0].Type is GenericNameSyntax { Identifier.Text: "BaseTable" } table
            ? table.TypeArgumentList.Arguments[0].ToString() : null;
}
