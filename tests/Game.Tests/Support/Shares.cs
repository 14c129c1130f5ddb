using System.Globalization;
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Segno.Game.Tests;

/// <summary>
/// Distributes the tests of a suite to several processes, because the game's managers are static. With <c>SEGNO_SHARE=2/3</c>, this process runs the
/// second of three shares.
/// </summary>
public sealed class Shares(IMessageSink log) : XunitTestFramework(log)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName name) => new Dealer(name, SourceInformationProvider, DiagnosticMessageSink);

    private sealed class Dealer(AssemblyName name, ISourceInformationProvider sources, IMessageSink log) : XunitTestFrameworkExecutor(name, sources, log)
    {
        protected override void RunTestCases(IEnumerable<IXunitTestCase> cases, IMessageSink results, ITestFrameworkExecutionOptions options)
        {
            if (Environment.GetEnvironmentVariable("SEGNO_SHARE")?.Split('/') is [var share, var count])
            {
                var (own, all) = (int.Parse(share, CultureInfo.InvariantCulture) - 1, int.Parse(count, CultureInfo.InvariantCulture));
                cases = cases.OrderBy(static test => test.UniqueID, StringComparer.Ordinal).Where((_, i) => i % all == own);
            }

            base.RunTestCases(cases, results, options);
        }
    }
}
