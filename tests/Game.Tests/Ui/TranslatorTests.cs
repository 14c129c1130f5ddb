namespace Segno.Game.Tests;

public class TranslatorTests : GameTest
{
    [Fact]
    public void ValuesTakeTheirPlacesOrFollow()
    {
        Assert.Equal("Collect 5 diamonds x", Translator.GetString("COLLECT_DIAMONTS", ["{0}"], ["5", "x"]));
        Assert.Equal("SPRING", Translator.GetString("Spring", true));
        Assert.Equal("Spring 2", Translator.GetString("Spring", "2"));
        Assert.Equal("", Translator.GetString("spring"));
    }

    [Fact]
    public void EveryKeyHasItsText()
    {
        var (keys, texts) = (Lines("Keys"), Lines("English"));
        Assert.Equal(keys.Length, texts.Length);
        Assert.All(keys.SkipLast(1), key => Assert.NotEqual("", Translator.GetString(key)));

        static string[] Lines(string name) => Resources.Load<TextFile>("Translator/Localization_" + name)!.Text.Split('\n');
    }
}
