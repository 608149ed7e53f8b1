/*
 * Replaces xUnit's runner so that several processes can divide one set of tests. Each process
 * starts with the full list and walks down from assembly to collection, class, method and case;
 * the nested runners exist only to hand their arguments on to the next level, since the decision
 * falls at the single case. There a process claims the case by creating a file in a folder common
 * to all, and passes over it if the file is already there.
 */
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: TestFramework("Drossen.Tests.SharedRun", "tests")]

namespace Drossen.Tests;

/// <summary>The game's state is static, so one process plays one test at a time. `./test` starts several, which share the cases out among themselves: each takes the next one that nobody has. Alone, a process takes all.</summary>
public sealed class SharedRun(IMessageSink diagnostics) : XunitTestFramework(diagnostics)
{
    /// <summary>A trait for long tests: whoever takes one last keeps all others waiting.</summary>
    internal const string FIRST = "first";
    /// <summary>
    /// The folder of the claims. Null means that this process is alone and claims nothing.
    /// </summary>
    private static readonly string? _taken = Environment.GetEnvironmentVariable("TESTS_TAKEN");

    private static bool Take(ITestCase test)
    {
        if (_taken == null)
            return true;
        // The ID has to be the same in each process, or a case would be claimed under two names
        // and run twice.
        string mark = Path.Combine(_taken, test.UniqueID);
        try
        {
            // CreateNew fails if the file exists, and looking and creating are one step, so just
            // one of two processes that come at once succeeds. The file stays empty: its existence
            // is the claim.
            File.Open(mark, FileMode.CreateNew).Dispose();
            return true;
        }
        catch (IOException) when (File.Exists(mark))
        {
            // Somebody else has the case. An IOException without such a file, as when the folder
            // is missing, isn't caught, so it can't pass for a claim and drop tests silently.
            return false;
        }
    }

    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assembly) => new Executor(assembly, SourceInformationProvider, DiagnosticMessageSink);

    private sealed class Executor(AssemblyName name, ISourceInformationProvider sources, IMessageSink diagnostics) : XunitTestFrameworkExecutor(name, sources, diagnostics)
    {
        protected override async void RunTestCases(IEnumerable<IXunitTestCase> tests, IMessageSink sink, ITestFrameworkExecutionOptions options)
        {
            // True sorts after false, hence the descending order to put marked tests first. The
            // sort is stable: the others keep their order among themselves.
            using var run = new Run(TestAssembly, tests.OrderByDescending(test => test.Traits.ContainsKey(FIRST)), DiagnosticMessageSink, sink, options);
            await run.RunAsync();
        }
    }

    private sealed class Run(ITestAssembly assembly, IEnumerable<IXunitTestCase> tests, IMessageSink diagnostics, IMessageSink sink, ITestFrameworkExecutionOptions options)
        : XunitTestAssemblyRunner(assembly, tests, diagnostics, sink, options)
    {
        protected override Task<RunSummary> RunTestCollectionAsync(IMessageBus bus, ITestCollection collection, IEnumerable<IXunitTestCase> tests, CancellationTokenSource end) =>
            new Collection(collection, tests, DiagnosticMessageSink, bus, TestCaseOrderer, new(Aggregator), end).RunAsync();
    }

    private sealed class Collection(ITestCollection collection, IEnumerable<IXunitTestCase> tests, IMessageSink diagnostics, IMessageBus bus, ITestCaseOrderer order, ExceptionAggregator errors, CancellationTokenSource end)
        : XunitTestCollectionRunner(collection, tests, diagnostics, bus, order, errors, end)
    {
        protected override Task<RunSummary> RunTestClassAsync(ITestClass type, IReflectionTypeInfo info, IEnumerable<IXunitTestCase> tests) =>
            new Class(type, info, tests, DiagnosticMessageSink, MessageBus, TestCaseOrderer, new(Aggregator), CancellationTokenSource, CollectionFixtureMappings).RunAsync();
    }

    private sealed class Class(ITestClass type, IReflectionTypeInfo info, IEnumerable<IXunitTestCase> tests, IMessageSink diagnostics, IMessageBus bus, ITestCaseOrderer order, ExceptionAggregator errors, CancellationTokenSource end, IDictionary<Type, object> fixtures)
        : XunitTestClassRunner(type, info, tests, diagnostics, bus, order, errors, end, fixtures)
    {
        /// <summary>
        /// The new aggregator starts with the errors found so far, and what this method adds stays
        /// out of those of its neighbours.
        /// </summary>
        protected override Task<RunSummary> RunTestMethodAsync(ITestMethod method, IReflectionMethodInfo info, IEnumerable<IXunitTestCase> tests, object[] arguments) =>
            new Method(method, Class, info, tests, DiagnosticMessageSink, MessageBus, new(Aggregator), CancellationTokenSource, arguments).RunAsync();
    }

    private sealed class Method(ITestMethod method, IReflectionTypeInfo type, IReflectionMethodInfo info, IEnumerable<IXunitTestCase> tests, IMessageSink diagnostics, IMessageBus bus, ExceptionAggregator errors, CancellationTokenSource end, object[] arguments)
        : XunitTestMethodRunner(method, type, info, tests, diagnostics, bus, errors, end, arguments)
    {
        /// <summary>
        /// The claim is made only when the case is about to run, so a quick process takes more of
        /// them. A case that is passed over returns an empty summary and counts as neither run,
        /// failed nor skipped here.
        /// </summary>
        protected override Task<RunSummary> RunTestCaseAsync(IXunitTestCase test) => Take(test) ? base.RunTestCaseAsync(test) : Task.FromResult(new RunSummary());
    }
}
