/*
 * Runs DestroyedIsNoneAnalyzer over a small sample program and compares the lines it reports with
 * the lines marked in the sample. The sample is compiled in memory and is both the input and the
 * list of expected results.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Segno.Analyzers;

namespace Segno.Engine.Tests;

public class DestroyedIsNoneTests
{
    [Fact]
    public async Task NullTestsThatMissDestroyedObjectsAreErrors()
    {
        // Each "error" in this text stands for one expected report on its line, so the word must
        // not appear anywhere else in it. Wrong holds the null tests to be reported; Right holds
        // similar code that must stay without a report, such as == null, OrNull() and tests of
        // plain strings.
        const string Code = """
            using Segno.Engine;
            class Sample<T> : Component where T : Component
            {
                static Sample<T>? INSTANCE => SceneSingleton<Sample<T>>.Instance;
                Sample<T>? other; T? any; string? text; object? thing;
                void Wrong()
                {
                    _ = other?.text;                         // error
                    _ = any?.SceneObject;                    // error
                    _ = other ?? this;                       // error
                    other ??= this;                          // error
                    _ = other is null;                       // error
                    _ = SceneObject.Parent is not null;      // error
                    _ = other is { } found;                  // error
                    _ = this is { other: null };             // error error
                    _ = other switch { null => 1, _ => 2 };  // error
                }
                void Right()
                {
                    _ = other == null || other != null;
                    _ = other.OrNull()?.text ?? text?.Trim();
                    _ = other.OrNull() ?? this;
                    _ = other.OrNull() is { } found && found.text is null;
                    _ = other.OrNull()?.other.OrNull() is { } further && further.text is null;
                    _ = SceneObject.Get<Camera>()?.Order ?? SceneSingleton<Camera>.Instance?.Order ?? INSTANCE?.text?.Length;
                    _ = thing is Component component && text is { } words;
                    text ??= "";
                }
            }
            """;
        // These are the paths of the assemblies that the running test process can load, so the
        // sample can use the engine's own types.
        var references = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!)
            .Split(Path.PathSeparator)
            .Select(path => MetadataReference.CreateFromFile(path));
        var compilation = CSharpCompilation.Create("Sample", [CSharpSyntaxTree.ParseText(Code)], references,
            new(OutputKind.DynamicallyLinkedLibrary, nullableContextOptions: NullableContextOptions.Enable));
        // The sample must compile, or the analyzer would work on types that could not be resolved.
        // Warnings are allowed.
        Assert.Empty(compilation.GetDiagnostics().Where(found => found.Severity == DiagnosticSeverity.Error));

        var errors = await compilation.WithAnalyzers(ImmutableArray.Create<DiagnosticAnalyzer>(new DestroyedIsNoneAnalyzer())).GetAnalyzerDiagnosticsAsync();
        // A line with two marks splits into three pieces, so its number is expected twice. Both
        // sides count lines from 0.
        var expected = Code.Split('\n').SelectMany((line, number) => Enumerable.Repeat(number, line.Split("error").Length - 1));
        // The reports are sorted because their order is not part of the test. A missing report
        // fails as well as one too many.
        Assert.Equal(expected, errors.Select(error => error.Location.GetLineSpan().StartLinePosition.Line).Order());
    }
}
