using System.Reflection;
using System.Text.RegularExpressions;
using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>
/// Tests that each component is in use: in a level, on a screen, in a show, or named by other code. Components that wait for something else are in
/// `src/Spare`.
/// </summary>
public partial class ComponentUseTests : GameTest
{
    private const BindingFlags Methods = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Assembly EngineCode = typeof(Component).Assembly;
    private static readonly Assembly SpareCode = typeof(WholeGame).Assembly;

    [Fact]
    public void EachIsUsedOrSpare()
    {
        var names = InLevels().Concat(Built()).Concat(SegnoGame.Assemblies.SelectMany(MadeIn)).ToHashSet();
        var types = ComponentsOf([EngineCode, .. SegnoGame.Assemblies]);
        var used = types.Where(type => names.Contains(NameOf(type))).ToArray();
        var unused = types.Where(type => !Array.Exists(used, type.IsAssignableFrom)).Select(static type => type.Name).Except(NamedInCode());
        Assert.True(!unused.Any(),
            $"Nobody uses {string.Join(", ", unused.Order())}: move them to src/Spare, or show them in SceneryShow, CourseShow or BricksShow.");
    }

    [Fact]
    public void NoLevelUsesSpareOnes()
    {
        var used = ComponentsOf([SpareCode]).Select(NameOf).Intersect(InLevels());
        Assert.True(!used.Any(), $"A level uses {string.Join(", ", used.Order())}: move them from src/Spare to src/Course.");
    }

    private static IReadOnlyList<Type> ComponentsOf(IEnumerable<Assembly> programs) =>
        [.. programs.SelectMany(static program => program.GetTypes()).Where(static type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract)];

    // Returns the words of the code, without those that a file contains only because it defines the type with this name.
    private static HashSet<string> NamedInCode() =>
    [
        .. new[] { "Engine", "Base", "Course", "Game", "Tools" }
            .SelectMany(static floor => Directory.EnumerateFiles(ProjectFolder.Path("src", floor), "*.cs", SearchOption.AllDirectories))
            .SelectMany(static file => Word().Matches(Comment().Replace(File.ReadAllText(file), "")).Select(static match => match.Value)
                .Where(word => word != Path.GetFileName(file).Split('.')[0])),
    ];

    // Returns the type's name as level files contain it.
    private static string NameOf(Type type) => type.FullName![(type.Assembly == EngineCode ? "Segno.Engine." : "Segno.Game.").Length..];

    private static IEnumerable<string> InLevels() => Directory.GetFiles(Path.Combine(ContentFolder, "levels"), "*.json", SearchOption.AllDirectories)
        .SelectMany(static file => ComponentType().Matches(File.ReadAllText(file)).Select(static match => match.Groups[1].Value));

    // Returns the components in the main scene and in all templates, such as panels, skins and shows.
    private static IEnumerable<string> Built() => SegnoGame.Assemblies.Append(EngineCode).Append(typeof(SceneryShow).Assembly)
        .SelectMany(static program => program.GetTypes()).SelectMany(static type => type.GetMethods(Methods))
        .Where(static method => method.IsDefined(typeof(TemplateAttribute)))
        .Select(static method => (SceneObject)method.Invoke(null, null)!).Append(MainScene.Build())
        .SelectMany(static scene => scene.FindAll<Component>(includeInactive: true))
        .Select(static part => part.GetType()).Where(static type => type.Assembly != typeof(SceneryShow).Assembly).Select(NameOf);

    // Returns the component types that a program creates: the type arguments of its generic calls, except calls that only search for components.
    private static IEnumerable<string> MadeIn(Assembly program)
    {
        const int firstCall = 0x2B000001;
        for (var call = firstCall; ; call++)
        {
            MethodBase? method = null;
            try
            {
                method = program.ManifestModule.ResolveMethod(call);
            }
            catch (ArgumentOutOfRangeException)
            {
                yield break;
            }
            catch (Exception e) when (e is ArgumentException or BadImageFormatException)
            {
                // The type argument is a type parameter of the calling method, so it cannot be resolved.
            }

            if (method is null || method.Name.StartsWith("Get", StringComparison.Ordinal) || method.Name.StartsWith("Find", StringComparison.Ordinal)) continue;
            foreach (var type in method.GetGenericArguments())
                if (type.IsSubclassOf(typeof(Component)) && type.FullName is not null) yield return NameOf(type);
        }
    }

    [GeneratedRegex(@"//.*")]
    private static partial Regex Comment();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    [GeneratedRegex("\"type\": \"([\\w.]+)\"")]
    private static partial Regex ComponentType();
}
