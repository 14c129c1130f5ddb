/*
 * Takes names and paths out of the README files with two patterns and looks for them in the code
 * and on the disk. Find reads a page and returns its matches, and IsInCode looks a name up in the
 * types of the loaded assemblies. A further test goes the other way and asks whether the folders
 * of the source are named on the game's page.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Tests that the README files mention only names and paths that exist.</summary>
public partial class ReadmeTests
{
    private const BindingFlags Any = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    /// <summary>
    /// Folders below src in which a name may be a file or folder. The order matters:
    /// NoAreaIsMissingOnTheMap leaves out the first.
    /// </summary>
    private static readonly string[] Floors = ["Engine", "Base", "Course", "Game"];

    /// <summary>
    /// The part of a type's name after the back quote is cut off, so a page can name a generic type
    /// without its number of parameters.
    /// </summary>
    private static readonly ILookup<string, Type> Types = new[] { typeof(Component), typeof(SceneryShow), typeof(ReadmeTests) }
        .Select(static type => type.Assembly).Concat(WholeGame.Assemblies)
        .SelectMany(static program => program.GetTypes()).ToLookup(static type => type.Name.Split('`')[0]);

    [Theory]
    [InlineData("Game")]
    [InlineData("Engine")]
    public void EachNameOnTheMapExists(string page)
    {
        string[] unknown = [.. Find(Quoted(), "src", page, "README.md")
            .Where(static name => !IsInCode(name) && !Array.Exists(Floors, floor => Path.Exists(ProjectFolder.Path("src", floor, name))))];
        Assert.Empty(unknown);
    }

    [Fact]
    public void NoAreaIsMissingOnTheMap()
    {
        // Folders of Engine need no mention on the game's page. Those named bin and obj are exempt
        // on the other floors.
        var areas = Floors.Skip(1).SelectMany(static floor => Directory.EnumerateDirectories(ProjectFolder.Path("src", floor)))
            .Select(static folder => Path.GetFileName(folder));
        Assert.Empty(areas.Except([.. Find(Quoted(), "src", "Game", "README.md"), "bin", "obj"]));
    }

    [Theory]
    [InlineData("README.md")]
    [InlineData("src/Tools/README.md")]
    public void EachPathOnAPageExists(string page)
    {
        string[] unknown = [.. Find(ProjectPath(), page).Where(static path => !Path.Exists(ProjectFolder.Path(path)))];
        Assert.Empty(unknown);
    }

    private static IEnumerable<string> Find(Regex names, params ReadOnlySpan<string> page)
    {
        var found = names.Matches(File.ReadAllText(ProjectFolder.Path(page)));
        // Without this, a page that no longer fits the pattern would yield no names and pass with
        // nothing checked.
        Assert.NotEmpty(found);
        return found.Select(static match => match.Groups[1].Value).Distinct();
    }

    // Accepts the name of a type, a member after its type's name, or a member of any type.
    private static bool IsInCode(string name) => name.Split('.') switch
    {
        [var type] when Types.Contains(type) => true,
        [var member] => Types.Any(types => types.Any(type => type.GetMember(member, Any).Length > 0)),
        [var type, var member] => Types[type].Any(type => type.GetMember(member, Any).Length > 0),
        _ => false,
    };

    [GeneratedRegex("`([^`]+)`")]
    private static partial Regex Quoted();

    /// <summary>
    /// A path begins with one of four folders and ends in a letter, digit or underscore. The full
    /// stop of a sentence is thus left out: "src/Tools/README.md." gives "src/Tools/README.md".
    /// </summary>
    [GeneratedRegex(@"\b((?:src|content|tests|docs)/[\w./]*\w)")]
    private static partial Regex ProjectPath();
}
