/*
 * Measures texts and looks at their shaped letters without drawing anything. Text computes its
 * preferred and fitted sizes from its current settings as soon as they are read, so these tests
 * need neither a world nor a step. ShapedText.Of gives the letters themselves, with look, face and
 * glyph. Most expectations are ratios to a width or height measured first, so they do not depend
 * on the exact measures of the font.
 */
namespace Segno.Engine.Tests;

public class TextTests : InterfaceTest
{
    [Fact]
    public void ItsSizeIsKnownAtOnceAndGrowsWithTheFont()
    {
        var text = SceneObject.Rect("text").Add<Text>();
        text.Content = "Tap to play";
        text.FontSize = 40;
        text.Wraps = false;
        var width = text.PreferredWidth;
        Assert.InRange(width, 150, 260);
        text.FontSize = 80;
        Assert.Equal(width * 2, text.PreferredWidth, 0.1f);
        text.IsBold = true;
        Assert.True(text.PreferredWidth > width * 2);
        // The preferred width is that of the longest line, so a line break makes even the bold
        // text narrower than before.
        text.Content = "Tap\nto play";
        Assert.True(text.PreferredWidth < width * 2);
    }

    [Fact]
    public void ItWrapsAtBlanksAndKeepsLongWordsWhole()
    {
        var text = SceneObject.Rect("text").Add<Text>();
        (text.Content, text.FontSize) = ("aaa bbb ccc", 40);
        text.SceneObject.RectTransform.Size = new(2000, 100);
        var line = text.PreferredHeight;
        // A third of the line is a little more than one word, since it includes a share of the
        // blanks.
        var word = text.PreferredWidth / 3;
        // Two words fit into 2.2 shares and the third wraps, which makes two lines. The ranges
        // leave room for the space between lines.
        text.SceneObject.RectTransform.Size = new(word * 2.2f, 100);
        Assert.InRange(text.PreferredHeight, line * 1.9f, line * 2.2f);
        // Half a word is too narrow for any of them, but words are not broken: three lines, not
        // more.
        text.SceneObject.RectTransform.Size = new(word / 2, 100);
        Assert.InRange(text.PreferredHeight, line * 2.8f, line * 3.3f);
        text.Wraps = false;
        Assert.Equal(line, text.PreferredHeight, 0.1f);
    }

    /// <summary>Texts in level files can have any length, so the engine limits the number of letters.</summary>
    [Fact]
    public void OfAnEndlessTextOnlySomePagesAreSet() =>
        Assert.Equal(20_000, ShapedText.Of(new(new('W', 1_000_000), Font.Default, 40, false, true)).Letters.Count);

    /// <summary>
    /// A mark that is unknown or has no beginning stays in the text as it was written, as the last
    /// row shows.
    /// </summary>
    [Theory]
    [InlineData("a <b>b</b>", "a b")]
    [InlineData("<size=80>a<color=#FF0000>b</color></size>c", "abc")]
    [InlineData("1 < 2 > 0 <huh> </b>", "1 < 2 > 0 <huh> </b>")]
    public void MarksAreNotShown(string marked, string plain)
    {
        var shaped = ShapedText.Of(new(marked, Font.Default, 40, false, true));
        Assert.Equal(plain, shaped.Plain);
        // The last argument turns the reading of marks off, and then the same text is kept with
        // its marks.
        Assert.Equal(marked, ShapedText.Of(new(marked, Font.Default, 40, false, false)).Plain);
    }

    [Fact]
    public void MarksChangeTheirPartOnly()
    {
        var letters = ShapedText.Of(new("<size=80>a<color=#FF0000>b</color></size>c", Font.Default, 40, false, true)).Letters;
        // The colour mark lies inside the size mark, so "b" has both, and "c" goes back to the
        // size of 40. A colour of null means that no mark has set one.
        Assert.Equal([80f, 80f, 40f], letters.Select(letter => letter.Look.Size));
        Assert.Equal([null, new Color(1, 0, 0), null], letters.Select(letter => letter.Look.Color));
    }

    [Fact]
    public void BestFitShrinksUntilItFits()
    {
        var text = SceneObject.Rect("text").Add<Text>();
        text.Content = "Level complete";
        text.FontSize = 100;
        text.BestFit = true;
        text.Wraps = false;
        // Half the width needed at size 100 calls for a size of about 50.
        text.SceneObject.RectTransform.Size = new(text.PreferredWidth / 2, 200);
        Assert.InRange(text.FittedSize, 49, 50);
        // The size does not go below 20, even if the text is still too wide. In the other
        // direction, FontSize is the upper limit, however much room there is.
        text.SceneObject.RectTransform.Size = new(10, 200);
        Assert.Equal(20, text.FittedSize);
        text.SceneObject.RectTransform.Size = new(2000, 200);
        Assert.Equal(100, text.FittedSize);
    }

    [Fact]
    public void MissingCharactersComeFromTheFallback()
    {
        var font = Resources.Load<Font>("fonts/Manrope")!;
        // The line break and the invisible direction mark at the end must not count as missing
        // characters.
        Assert.True(font.HasAll("Größe Привет\n\u200E"));
        // Only the fallback font contains this ancient Greek letter.
        Assert.False(font.HasAll("\u1F00"));
        var letters = ShapedText.Of(new("a \u1F00 b", font, 40, false, true)).Letters;
        // One face is the font's own and the other the fallback's. Glyph 0 is what a font shows
        // for a character it lacks, so it may not occur.
        Assert.Equal(2, letters.Select(letter => letter.Face).Distinct().Count());
        Assert.DoesNotContain(letters, letter => letter.Glyph == 0);
    }
}
