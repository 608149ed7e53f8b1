/*
 * Gathers the static methods that carry a Command attribute and runs the one named by the first
 * argument with the rest. Without a known name it lists them and returns 1.
 */
using System.Reflection;
using Drossen.Content;
using Drossen.Workbench;

// Two commands of one name make this throw before anything runs.
var commands = typeof(Arguments).Assembly.GetTypes()
    .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
    .Select(method => (Method: method, Command: method.GetCustomAttribute<CommandAttribute>()))
    .Where(entry => entry.Command != null)
    .ToDictionary(entry => entry.Command!.Name, entry => entry);

if (args.Length == 0 || !commands.TryGetValue(args[0], out var chosen))
{
    foreach (var (_, command) in commands.Values.OrderBy(entry => entry.Command!.Name))
        Console.WriteLine($"{command!.Name} {command.Use}");
    return 1;
}
Contents.Register();
try
{
    // A delegate lets a command's exceptions through unwrapped, where a reflected call would wrap
    // them and pass by the catch below.
    return chosen.Method.CreateDelegate<Func<Arguments, int>>()(new(args.Skip(1)));
}
catch (ArgumentException e)
{
    Console.Error.WriteLine($"{e.Message} Write: {args[0]} {chosen.Command!.Use}");
    return 1;
}
