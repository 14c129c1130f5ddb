using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Segno.Analyzers;

/// <summary>
/// Reports operators such as <c>?.</c> and <c>??</c> on scene objects and components. A destroyed object equals null with <c>==</c>, but these
/// operators treat it as an existing one.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedIsNoneAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new("SEGNO001", "Null test that does not see destroyed objects",
        "'{0}' takes a destroyed {1} for a living one: write '{2}'", "Correctness", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(start =>
        {
            if (start.Compilation.GetTypeByMetadataName("Segno.Engine.SceneEntity") is not { } entity) return;
            start.RegisterOperationAction(found => Check(found, entity),
                OperationKind.ConditionalAccess, OperationKind.Coalesce, OperationKind.CoalesceAssignment,
                OperationKind.ConstantPattern, OperationKind.RecursivePattern);
        });
    }

    private static void Check(OperationAnalysisContext context, INamedTypeSymbol entity)
    {
        var (tested, type, written, right) = context.Operation switch
        {
            IConditionalAccessOperation access => (access.Operation, access.Operation.Type, "?.", ".OrNull()?."),
            ICoalesceOperation coalesce => (coalesce.Value, coalesce.Value.Type, "??", ".OrNull() ??"),
            ICoalesceAssignmentOperation assignment => (assignment.Target, assignment.Target.Type, "??=", "if (... == null)"),
            IConstantPatternOperation { Value.ConstantValue: { HasValue: true, Value: null } } pattern =>
                (Tested(pattern), pattern.InputType, "is null", "== null' or '!= null"),
            IRecursivePatternOperation { Syntax: RecursivePatternSyntax { Type: null } } pattern =>
                (Tested(pattern), pattern.InputType, "is { }", ".OrNull() is { }"),
            _ => default,
        };
        if (type is not null && IsEntity(type, entity) && !IsAnswer(tested, entity.ContainingAssembly))
            context.ReportDiagnostic(Diagnostic.Create(Rule, context.Operation.Syntax.GetLocation(), written, type.Name, right));
    }

    private static bool IsEntity(ITypeSymbol type, INamedTypeSymbol entity)
    {
        if (type is ITypeParameterSymbol parameter) return parameter.ConstraintTypes.Any(constraint => IsEntity(constraint, entity));
        for (var level = type; level is not null; level = level.BaseType)
            if (SymbolEqualityComparer.Default.Equals(level, entity)) return true;
        return false;
    }

    // Returns the value that an `is` pattern tests. Returns null for other patterns, such as those of a `switch`.
    private static IOperation? Tested(IOperation pattern)
    {
        var above = pattern.Parent;
        while (above is INegatedPatternOperation or IBinaryPatternOperation) above = above.Parent;
        return (above as IIsPatternOperation)?.Value;
    }

    // Returns whether the value needs no report: it is the result of a method or static property of the engine, or a static property whose name
    // starts with `Instance`, in upper or lower case.
    private static bool IsAnswer(IOperation? tested, IAssemblySymbol engine)
    {
        while (tested is IConversionOperation or IConditionalAccessOperation)
            tested = tested is IConversionOperation conversion ? conversion.Operand : ((IConditionalAccessOperation)tested).WhenNotNull;
        ISymbol? member = tested switch
        {
            IInvocationOperation call => call.TargetMethod,
            IPropertyReferenceOperation { Property.IsStatic: true } reference => reference.Property,
            _ => null,
        };
        return member is IPropertySymbol && member.Name.StartsWith("Instance", StringComparison.OrdinalIgnoreCase)
            || SymbolEqualityComparer.Default.Equals(member?.ContainingAssembly, engine);
    }
}
