using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tests;

/// <summary>
/// Runs the tests of a project: each begins as if the program had just been started, and all come in another order each time.
/// Whatever fails tells how to have the same order again.
/// </summary>
public sealed class TestRun(IMessageSink diagnostics) : XunitTestFramework(diagnostics)
{
    private const string Variable = "TEST_ORDER";

    private static readonly string order = Environment.GetEnvironmentVariable(Variable) ?? $"{Environment.TickCount & 0xffff}";

    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assemblyName) =>
        new Executor(assemblyName, SourceInformationProvider, DiagnosticMessageSink);

    /// <summary>The same for some of the tests as for all of them.</summary>
    private static IEnumerable<T> InOrder<T>(IEnumerable<T> tests, Func<T, string> name) =>
        tests.OrderBy(test => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(order + name(test)))), StringComparer.Ordinal);

    private sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink diagnostics)
        : XunitTestFrameworkExecutor(assembly, sources, diagnostics)
    {
        protected override async void RunTestCases(IEnumerable<IXunitTestCase> testCases, IMessageSink executionMessageSink, ITestFrameworkExecutionOptions executionOptions)
        {
            using var runner = new Runner(TestAssembly, testCases, DiagnosticMessageSink, executionMessageSink, executionOptions);
            await runner.RunAsync();
        }
    }

    private sealed class Runner : XunitTestAssemblyRunner, ITestCaseOrderer, ITestCollectionOrderer
    {
        public Runner(ITestAssembly assembly, IEnumerable<IXunitTestCase> tests, IMessageSink diagnostics, IMessageSink results, ITestFrameworkExecutionOptions options)
            : base(assembly, tests, diagnostics, results, options) => (TestCaseOrderer, TestCollectionOrderer) = (this, this);

        public IEnumerable<T> OrderTestCases<T>(IEnumerable<T> testCases)
            where T : ITestCase => InOrder(testCases, static test => test.DisplayName);

        public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) =>
            InOrder(testCollections, static tests => tests.DisplayName);

        protected override IMessageBus CreateMessageBus() => new Bus(base.CreateMessageBus());
    }

    /// <summary>Hears of each test before anything of it exists, and of each class before what its tests share.</summary>
    private sealed class Bus(IMessageBus results) : IMessageBus
    {
        public bool QueueMessage(IMessageSinkMessage message)
        {
            if (message is ITestClassStarting or ITestStarting)
            {
                Defaults.Restore();
            }
            return results.QueueMessage(message is ITestFailed failed ? WithOrder(failed) : message);
        }

        public void Dispose() => results.Dispose();

        private static TestFailed WithOrder(ITestFailed failed) => new(
            failed.Test, failed.ExecutionTime, $"{failed.Output}The same order again: {Variable}={order} dotnet test",
            failed.ExceptionTypes, failed.Messages, failed.StackTraces, failed.ExceptionParentIndices);
    }
}
