/*
 * Compares the README of the game's folder with the code in both directions: a name in back quotes
 * must be a type, a member or a folder, and a folder must be named on the page. Both tests work on
 * the same list of names, taken from the page once.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>The page that leads through the game's code is of use only as long as it is right.</summary>
public class MapTests
{
    private const BindingFlags All = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// Has to stay above names, whose initialiser uses it: static fields get their values in the
    /// order of the text.
    /// </summary>
    private static readonly string area = ProjectFolder.Path("src", "Game");
    private static readonly string[] names =
        [.. Regex.Matches(File.ReadAllText(Path.Combine(area, "README.md")), "`(.+?)`").Select(static name => name.Groups[1].Value)];

    [Fact]
    public void EachOfItsNamesExists()
    {
        // One type stands for its whole assembly. Generic types lose their suffix, so a type
        // stored as "Pool`1" is found as "Pool".
        var types = new[] { typeof(Component), typeof(SegnoGame), typeof(SceneryShow), typeof(MapTests) }
            .SelectMany(static type => type.Assembly.GetTypes()).ToLookup(static type => type.Name.Split('`')[0]);
        var members = types.SelectMany(static named => named).SelectMany(static type => type.GetMembers(All)).Select(static member => member.Name).ToHashSet();
        Assert.All(names, name => Assert.True(Exists(name), $"There is no {name}."));

        // A dotted name is looked up only in types of its first part. An unknown type gives an
        // empty group, so the answer is false and not an exception.
        bool Exists(string name) => name.Split('.') switch
        {
            [var type, var member] => types[type].Any(type => type.GetMember(member, All).Length > 0),
            _ => types.Contains(name) || members.Contains(name) || Directory.Exists(Path.Combine(area, name)),
        };
    }

    [Fact]
    public void NoAreaIsMissing() =>
        Assert.Empty(Directory.EnumerateDirectories(area).Select(static folder => Path.GetFileName(folder)).Except([.. names, "bin", "obj"]));
}
