/*
 * Checks that a window place survives a round trip through window.txt in a folder, and that a
 * missing or damaged file loads as null instead of failing.
 */
using Segno.Desktop;

namespace Segno.Game.Tests;

public class WindowPlaceTests
{
    [Theory]
    [InlineData("-8 50 540 960", true)]
    [InlineData("100 50 540 960 maximized fullscreen", true)]
    [InlineData("100 50 540", false)]
    [InlineData("0 0 0 960", false)]
    [InlineData("left 50 540 960", false)]
    [InlineData("\0\0\0", false)]
    public void WhatIsKeptIsFoundAndDamageIsAsNone(string text, bool isFine)
    {
        var folder = Directory.CreateTempSubdirectory("segno").FullName;
        Assert.Null(WindowPlace.Load(folder));
        var file = Path.Combine(folder, "window.txt");
        File.WriteAllText(file, text);
        var place = WindowPlace.Load(folder);
        Assert.Equal(isFine, place is not null);
        place?.Save(folder);
        // Holds in both cases: a good place is written back character for character, and a damaged
        // text stays because null skips the save.
        Assert.Equal(text, File.ReadAllText(file));
        Directory.Delete(folder, recursive: true);
    }
}
