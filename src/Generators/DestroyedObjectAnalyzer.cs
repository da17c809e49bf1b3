/*
 * Reports null tests on values whose type is or implements IDestroyable. Initialize looks that
 * type up once for each compilation and hands it to Check, which runs for each operation that may
 * hold such a test. TestedForNull finds the value tested, and IsFromEngine and CanBeDestroyed
 * decide whether it counts.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Qel.Generators;

/// <summary>
/// Outside the engine, a kept reference to something that can be destroyed may not be tested for null: a destroyed
/// object counts as absent, but `?.`, `??`, `is null` and `== null` don't see that. What an engine method has just
/// returned may be tested, for the engine doesn't hand out destroyed objects.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedObjectAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor _rule = new(
        "QEL001",
        "Null test on an object that may be destroyed",
        "'{0}' may be destroyed, which a null test doesn't see: ask {0}.IsAlive()",
        "Life",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [_rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        // Check may run on several threads at once, so it and its helpers must keep no state
        // between calls.
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(static start =>
        {
            var destroyable = start.Compilation.GetTypeByMetadataName("Qel.Engine.IDestroyable");
            // Without the interface there is nothing to look for, and the assembly that declares
            // it is the engine itself, which may test as it likes.
            if (destroyable is null || Same(destroyable.ContainingAssembly, start.Compilation.Assembly))
                return;

            start.RegisterOperationAction(
                found => Check(found, destroyable),
                OperationKind.ConditionalAccess,
                OperationKind.Coalesce,
                OperationKind.CoalesceAssignment,
                OperationKind.Binary,
                OperationKind.IsPattern);
        });
    }

    private static void Check(OperationAnalysisContext context, INamedTypeSymbol destroyable)
    {
        var tested = TestedForNull(context.Operation);
        // Comparing with == can wrap the value in an implicit conversion to object. The type
        // beneath is what counts; a cast written out is kept and judged by its own type.
        while (tested is IConversionOperation { IsImplicit: true } conversion)
            tested = conversion.Operand;

        if (tested?.Type is null || IsFromEngine(tested, destroyable) || !CanBeDestroyed(tested.Type, destroyable))
            return;

        context.ReportDiagnostic(Diagnostic.Create(_rule, context.Operation.Syntax.GetLocation(), tested.Syntax.ToString()));
    }

    /// <summary>
    /// Null means that nothing is tested for null, as in a comparison of two variables or of sizes.
    /// The null may stand on either side of == and !=.
    /// </summary>
    private static IOperation? TestedForNull(IOperation test) => test switch
    {
        IConditionalAccessOperation access => access.Operation,
        ICoalesceOperation coalesce => coalesce.Value,
        ICoalesceAssignmentOperation assignment => assignment.Target,
        IBinaryOperation { OperatorKind: BinaryOperatorKind.Equals or BinaryOperatorKind.NotEquals } comparison =>
            IsNull(comparison.RightOperand) ? comparison.LeftOperand
            : IsNull(comparison.LeftOperand) ? comparison.RightOperand
            : null,
        IIsPatternOperation pattern when TestsNull(pattern.Pattern) => pattern.Value,
        _ => null,
    };

    private static bool IsNull(IOperation operation) => operation.ConstantValue is { HasValue: true, Value: null };

    /// <summary>
    /// "is not null" is unwrapped to "is null". Braces count when they match the value's own type,
    /// as in "unit is { } found"; a pattern that asks for another type is a type test and passes.
    /// </summary>
    private static bool TestsNull(IPatternOperation pattern) => pattern switch
    {
        IConstantPatternOperation constant => IsNull(constant.Value),
        INegatedPatternOperation negated => TestsNull(negated.Pattern),
        IRecursivePatternOperation { MatchedType: var matched, InputType: var input } => Same(matched, input),
        _ => false,
    };

    /// <summary>
    /// Only the call itself is exempt. Once its result lies in a variable, the operation is a
    /// reference to that variable and is checked.
    /// </summary>
    private static bool IsFromEngine(IOperation operation, ISymbol destroyable) =>
        operation is IInvocationOperation invocation
        && Same(invocation.TargetMethod.ContainingAssembly, destroyable.ContainingAssembly);

    /// <summary>
    /// The interface isn't among its own AllInterfaces, hence the first comparison. A type
    /// parameter is judged by its constraints, also through another parameter: with "where T : U
    /// where U : IDestroyable", T counts.
    /// </summary>
    private static bool CanBeDestroyed(ITypeSymbol type, INamedTypeSymbol destroyable) =>
        Same(type, destroyable)
        || type.AllInterfaces.Contains(destroyable, SymbolEqualityComparer.Default)
        || (type is ITypeParameterSymbol parameter
            && parameter.ConstraintTypes.Any(constraint => CanBeDestroyed(constraint, destroyable)));

    private static bool Same(ISymbol? a, ISymbol? b) => SymbolEqualityComparer.Default.Equals(a, b);
}
