/*
 * Switches languages under TextTranslator components and reads the words, font and size that they
 * give to canvas texts and to letters in the world. The constructor puts the page into the world
 * first, so a label from Add is live at once, and each test steps the host before its first check.
 * The expected words come from the game's own texts, so a change of wording there can fail a test
 * here.
 */
namespace Segno.Game.Tests;

public class TextTranslatorTests : GameTest
{
    private readonly SceneObject page = MakeCanvas();

    public TextTranslatorTests() => World.Add(page);

    [Fact]
    public void LabelsFollowTheLanguageAsSoonAsTheyShow()
    {
        var (label, hidden) = (Add("Line"), Add("Line"));
        Host.Step();
        // An inactive label keeps its old words through the switch and must catch up inside the
        // activation itself, with no step in between.
        hidden.SceneObject.IsActive = false;
        Translator.UseLanguage("DE");
        Assert.Equal(("Linie", "Line"), (TextOf(label).Content, TextOf(hidden).Content));
        hidden.SceneObject.IsActive = true;
        Assert.Equal("Linie", TextOf(hidden).Content);

        // The third argument names the place that the value fills. Without it, the value follows
        // the text after a space, as in "Linie 2".
        label.SetKey("UnlockScore", "5", "{0}");
        Assert.Equal("Erreiche 5 Punkte", TextOf(label).Content);
        label.SetKey("Line", "2");
        Assert.Equal("Linie 2", TextOf(label).Content);
    }

    [Fact]
    public void TextsOfAGroupShareTheSmallestSize()
    {
        // The third label has the key and width of the first but no group. It shows the size that
        // "Leave" takes alone, which proves that the first one shrank only for its group.
        var labels = new[] { Add("Leave", 300, "answers"), Add("Keep trying", 300, "answers"), Add("Leave", 300) };
        Host.Step();
        Translator.UseLanguage("FR");
        var sizes = labels.Select(label => TextOf(label).FontSize).ToArray();
        Assert.True(sizes[0] < 60);
        Assert.Equal(sizes[0], sizes[1]);
        Assert.True(sizes[2] > sizes[0]);
        Assert.All(labels, label => Assert.True(TextOf(label).PreferredWidth <= 301));

        // Shorter texts return the whole group to its normal size.
        Translator.UseLanguage("KO");
        Assert.All(labels, label => Assert.Equal(60, TextOf(label).FontSize));
    }

    [Theory]
    [InlineData(WrapMode.WrapNotAllowed, false)]
    [InlineData(WrapMode.WrapAllowed, true)]
    public void AnyTextFitsAnyRoom(WrapMode mode, bool wraps)
    {
        // On a single line, the text fits only at font size 12.
        var label = Add("Continue from last checkpoint?", 170);
        label.wrapMode = mode;
        Host.Step();
        var text = TextOf(label);
        Assert.True(text.PreferredHeight <= 100);
        // A wrapped text may be wider than its room of 170 when measured as one line, so it keeps
        // a size of 20 or more. Without wrapping the width itself must fit, which pushes the size
        // below 20.
        Assert.Equal(wraps, text.PreferredWidth > 171);
        Assert.Equal(wraps, text.FontSize >= 20);
    }

    [Fact]
    public void LettersInTheWorldWrapAndShrinkIntoTheirBounds()
    {
        var sign = new SceneObject("Sign");
        var letters = sign.Add<TextMesh>();
        sign.Add<TextTranslator>(translator =>
        {
            translator.key = "Continue from last checkpoint?";
            translator.wrapMode = WrapMode.WrapAllowed;
            translator.width = 6;
            translator.height = 1.5f;
        });
        World.Add(sign);
        Host.Step();
        Assert.Contains('\n', letters.Text);
        // Line breaks take the place of spaces, so turning them back must give the whole sentence.
        // The key is not the English text: "checkpoint" in it reads "crown" on the sign.
        Assert.Equal("Continue from the last crown?", letters.Text.Replace('\n', ' '));
        Assert.True(letters.CharacterSize < 1);
        Assert.True(letters.Bounds.Size.X <= 6);
    }

    [Fact]
    public void LettersMadeInOneLanguageFindTheFontOfTheNext()
    {
        var usual = Font.Default;
        Translator.UseLanguage("JA");
        // The default font changes before the letters exist, so they have never had the usual font
        // when English asks for it.
        Font.Default = Resources.Load<Font>("Arial.ttf")!;
        var letters = World.Add(new("Sign")).Add<TextMesh>();
        letters.SceneObject.Add<TextTranslator>(static translator => (translator.key, translator.resize) = ("Spring", false));
        Host.Step();
        Assert.Same(Font.Default, letters.Font);
        Translator.UseLanguage("EN");
        Assert.Same(usual, letters.Font);
    }

    private static Text TextOf(TextTranslator translator) => translator.SceneObject.Get<Text>()!;

    /// <summary>
    /// The tests compare with the size 60 set here. An empty `group` leaves the label to find its
    /// size alone.
    /// </summary>
    private TextTranslator Add(string key, float width = 900, string group = "")
    {
        var label = SceneObject.Rect(key, page);
        label.RectTransform.Size = new(width, 100);
        label.Add<Text>(static text => (text.FontSize, text.Wraps) = (60, false));
        return label.Add<TextTranslator>(translator => (translator.key, translator.tag) = (key, group));
    }
}
