using System.Reflection;
using Tarnwick.Bench;

SortedDictionary<string, MethodInfo> benchmarks = new(Assembly.GetExecutingAssembly().GetTypes()
    .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
    .Where(method => method.IsDefined(typeof(BenchmarkAttribute)))
    .ToDictionary(method => method.GetCustomAttribute<BenchmarkAttribute>()!.Name));

if (args.FirstOrDefault(name => !benchmarks.ContainsKey(name)) is { } unknown)
{
    Console.Error.WriteLine($"There is no benchmark \"{unknown}\". There are: {string.Join(", ", benchmarks.Keys)}.");
    return 2;
}

var report = new Report();
foreach (string name in args.Length > 0 ? args : [.. benchmarks.Keys])
    benchmarks[name].CreateDelegate<Action<Report>>()(report);

return report.HasMissedALimit ? 1 : 0;
