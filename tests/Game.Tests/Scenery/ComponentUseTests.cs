using System.Reflection;
using System.Text.RegularExpressions;
using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Each component that level files may name is seen in a level, on a screen or in a show; the few others stand here, with their reason.</summary>
public partial class ComponentUseTests : GameTest
{
    private const BindingFlags Methods = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Assembly[] Program = [typeof(Component).Assembly, typeof(LevelBase).Assembly, typeof(SceneryShow).Assembly];

    // Besides those in DevTools, who help to build a level and do nothing in a run.
    private static readonly Dictionary<string, Type[]> Unseen = new()
    {
        ["The tools lay each course with them."] = [typeof(CustomPath), typeof(PathGenerator), typeof(SideCollider)],
        ["They only tell a builder or another component something."] =
            [typeof(BezierPathTransformer), typeof(CreateStartPointTrigger), typeof(EndlessObstacleContainer), typeof(JumpGap), typeof(ShittyFix), typeof(WindyTree)],
        ["They act while a level is built."] = [typeof(ParentToEmpty), typeof(PerspectiveSwitcher)],
        ["They change a level for good: one whose line never falls, or whose picture is flat."] = [typeof(SetCameraProjection), typeof(TurnGravityOff)],
        ["They wait for a season, for the menu, or for a first run without the guide."] =
            [typeof(SpecialGemTrigger), typeof(LevelUI), typeof(TutorialTarget), typeof(TutorialTrigger)],
    };

    [Fact]
    public void EachIsSeenSomewhere()
    {
        var seen = Built().Concat(InLevels()).ToHashSet();
        var unseen = Program.SelectMany(static part => part.GetTypes())
            .Where(static type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && type.IsDefined(typeof(ForLevelsAttribute), inherit: true))
            .Where(type => !seen.Contains(NameOf(type)) && !File.Exists(ProjectFolder.Path("src", "Game", "DevTools", type.Name + ".cs")))
            .Select(NameOf).ToHashSet();
        var excused = Unseen.Values.SelectMany(static types => types).Select(NameOf).ToHashSet();
        Assert.True(unseen.IsSubsetOf(excused), $"Nobody sees {string.Join(", ", unseen.Except(excused))}: show them in SceneryShow or CourseShow.");
        Assert.True(excused.IsSubsetOf(unseen), $"Now seen, and no exceptions any more: {string.Join(", ", excused.Except(unseen))}.");
    }

    // As level files have them.
    private static string NameOf(Type type) => type.FullName![(type.Namespace!.Split('.')[1].Length + "Segno..".Length)..];

    private static IEnumerable<string> InLevels() => Directory.GetFiles(Path.Combine(ContentFolder, "levels"), "*.json", SearchOption.AllDirectories)
        .SelectMany(static file => ComponentType().Matches(File.ReadAllText(file)).Select(static match => match.Groups[1].Value));

    private static IEnumerable<string> Built() => Program.SelectMany(static part => part.GetTypes()).SelectMany(static type => type.GetMethods(Methods))
        .Where(static method => method.IsDefined(typeof(TemplateAttribute)))
        .Select(static method => (SceneObject)method.Invoke(null, null)!).Append(MainScene.Build())
        .SelectMany(static scene => scene.FindAll<Component>(includeInactive: true))
        .Select(static part => NameOf(part.GetType()));

    [GeneratedRegex("\"type\": \"([\\w.]+)\"")]
    private static partial Regex ComponentType();
}
