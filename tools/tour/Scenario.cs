/*
 * Finds the marked test methods by reflection and runs them without a test runner. All is built
 * once, on first use, sorted by name and without the skipped ones; Run then makes a fresh test
 * object, calls the method, waits for its task if it returns one and disposes the object.
 */
namespace Tarnwick.Tour;

using System.Reflection;
using Tarnwick.Testing;
using Xunit.Abstractions;

/// <summary>A test method marked as a scenario, run much as xunit would run it.</summary>
internal sealed record Scenario(string Name, MethodInfo Method)
{
    public static IReadOnlyList<Scenario> All { get; } =
    [
        .. from type in Assembly.Load("Tarnwick.Scenarios.Tests").GetExportedTypes()
           from method in type.GetMethods()
           let mark = method.GetCustomAttribute<ScenarioAttribute>()
           where mark is { Skip: null }
           orderby mark.Name
           select new Scenario(mark.Name, method),
    ];

    public void Run()
    {
        ConstructorInfo? constructor = Method.IsStatic ? null : Method.ReflectedType!.GetConstructors().Single();
        // A test class whose constructor takes one parameter is given the console as its output.
        object[] arguments = constructor?.GetParameters().Length == 1 ? [new ConsoleOutput()] : [];
        // Without this flag a failure would arrive wrapped in a TargetInvocationException, here
        // and in the call below.
        object? test = constructor?.Invoke(BindingFlags.DoNotWrapExceptions, null, arguments, null);
        using (test as IDisposable)
            (Method.Invoke(test, BindingFlags.DoNotWrapExceptions, null, null, null) as Task)?.GetAwaiter().GetResult();
    }

    private sealed class ConsoleOutput : ITestOutputHelper
    {
        public void WriteLine(string message) => Console.WriteLine(message);

        public void WriteLine(string format, params object[] args) => Console.WriteLine(format, args);
    }
}
