/*
 * Finds the public static methods marked as benchmarks and runs those named in the arguments, or
 * all when none are named. A single name runs in this process. Otherwise the program starts itself
 * once for each name, one after another, and each child takes the way of the single name.
 */
using System.Diagnostics;
using System.Reflection;
using Tarnwick.Bench;

// A name used by two benchmarks makes ToDictionary throw before any is run.
SortedDictionary<string, MethodInfo> benchmarks = new(Assembly.GetExecutingAssembly().GetTypes()
    .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
    .Where(method => method.IsDefined(typeof(BenchmarkAttribute)))
    .ToDictionary(method => method.GetCustomAttribute<BenchmarkAttribute>()!.Name));

if (args.FirstOrDefault(name => !benchmarks.ContainsKey(name)) is { } unknown)
{
    Console.Error.WriteLine($"There is no benchmark \"{unknown}\". There are: {string.Join(", ", benchmarks.Keys)}.");
    return 2;
}

if (args is [var only])
{
    var report = new Report();
    benchmarks[only].CreateDelegate<Action<Report>>()(report);
    return report.HasMissedALimit ? 1 : 0;
}

// Each has a process of its own, so that none finds code compiled, content built or memory taken by another.
return (args.Length > 0 ? args : [.. benchmarks.Keys]).Max(name =>
{
    // Max goes through all names even after a failure, so the result is 1 if any child failed.
    using var child = Process.Start(
        Path.ChangeExtension(Assembly.GetExecutingAssembly().Location, OperatingSystem.IsWindows() ? "exe" : null), [name]);
    child.WaitForExit();
    return child.ExitCode == 0 ? 0 : 1;
});
