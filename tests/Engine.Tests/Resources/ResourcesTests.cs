/*
 * Checks how Resources turns the paths that a game asks for into files, packages and templates,
 * and what it reports and keeps. Most tests write files into the test folder, point Resources
 * there with Reset where another root is needed, and read them back through Text.
 */
namespace Segno.Engine.Tests;

public class ResourcesTests : EngineTest
{
    [Fact]
    public void PackagesAddPathsAndReplaceNone()
    {
        Write("content/texts/own.txt", "own");
        Write("pack/texts/own.txt", "foreign");
        // The same path with another extension must not take the place of the game's own file
        // either.
        Write("pack/texts/own.json", "foreign");
        Write("pack/texts/new.txt", "new");
        Write("secret.txt", "secret");
        Resources.Reset(Path.Combine(Folder, "content"));
        Assert.Null(Text("texts/new"));
        Resources.OpenPackage("pack", Path.Combine(Folder, "pack"));
        Assert.Equal(("own", "new"), (Text("texts/own"), Text("texts/new")));
        Assert.Equal(["new", "own"], Resources.LoadAll<TextFile>("texts").Select(text => text.Text));

        // Opening a package under a name in use replaces the former one. This folder does not
        // exist, so "new" is gone while "own" remains.
        Resources.OpenPackage("pack", Path.Combine(Folder, "lost"));
        Assert.Equal(("own", null), (Text("texts/own"), Text("texts/new")));
        foreach (var path in new[] { "../secret", "../secret.txt", "texts/../../secret", Path.Combine(Folder, "secret.txt") })
        {
            Assert.Null(Text(path));
            Assert.False(Resources.Has(path));
        }
    }

    [Fact]
    public void PathsThatTheGameAsksForAreMappedToFiles()
    {
        // The star stands for exactly one part of a path and is carried over:
        // Sounds/Piano/track.mp3 becomes levels/Piano/words, but Sounds/Piano/more/track.mp3
        // matches nothing.
        Write("paths.tsv", "# asked\tfile\nTranslator\ttexts\nSounds/*/track.mp3\tlevels/*/words\n");
        Write("texts/Keys.txt", "keys");
        Write("levels/Piano/words.txt", "la");
        Resources.Reset(Folder);
        Resources.Map("Arial.ttf", "texts/Keys");
        Assert.Equal(("la", "keys"), (Text("Sounds/Piano/track.mp3"), Text("Arial.ttf")));
        Assert.Equal("Keys", Assert.Single(Resources.LoadAll<TextFile>("Translator")).Name);
        Assert.Null(Text("Sounds/Piano/more/track.mp3"));
    }

    [Fact]
    public void TemplatesAnswerToTheirPathsToo()
    {
        Resources.Map("Prefabs/Lamp", "Scenery/Lamp");
        var lamp = Resources.Load<SceneObject>("Prefabs/Lamp")!;
        // The template is built by Gate.Lamp. Its object belongs to no scene until it is added to
        // one, and each load builds another.
        Assert.Equal(("Lamp", null), (lamp.Name, lamp.Scene));
        Assert.NotSame(lamp, Resources.Load<SceneObject>("Prefabs/Lamp"));
        Assert.Null(Resources.Load<SceneObject>("Prefabs/Lost"));
        Assert.Single(Host.LogLines);
    }

    [Fact]
    public void MissingAndDamagedFilesAreReportedOnce()
    {
        Write("blue.material", "{ \"shader\": ");
        for (var i = 0; i < 2; i++)
        {
            Assert.Null(Resources.Load<TextFile>("lost"));
            Assert.Null(Resources.Load<Material>("blue"));
        }

        Assert.Equal(2, Host.LogLines.Count);
        // Only the report is remembered, not the absence, so a file that turns up later is found.
        Write("lost.txt", "found");
        Assert.Equal("found", Text("lost"));
    }

    [Fact]
    public void WhatIsInUseStaysTheSameObject()
    {
        Write("a.txt", "a");
        var first = Resources.Load<TextFile>("a");
        // The test still holds the object, so neither the release nor the collection may lead to a
        // second copy.
        Resources.ReleaseUnused();
        GC.Collect();
        Assert.Same(first, Resources.Load<TextFile>("a"));
        // Single throws if two of the 50 parallel loads got different objects.
        Assert.Same(first, Enumerable.Range(0, 50).AsParallel().Select(_ => Resources.Load<TextFile>("a")).Distinct().Single());
    }

    private static string? Text(string path) => Resources.Load<TextFile>(path)?.Text;

    /// <summary>
    /// SafeFile.Write also has to create folders such as content/texts, because nothing else here
    /// does.
    /// </summary>
    private void Write(string name, string text) => SafeFile.Write(Path.Combine(Folder, name), System.Text.Encoding.UTF8.GetBytes(text));
}
