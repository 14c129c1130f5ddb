namespace Segno.Engine.Tests;

/// <summary>
/// Tests text that mixes scripts from left to right and from right to left. The expected text is in screen order, from left to right. Brackets are
/// not mirrored here, because this happens when they are drawn.
/// </summary>
public class MixedTextTests : InterfaceTest
{
    private const string FromRight = "\u200F";

    [Theory]
    [InlineData("abc אבג def", "abc גבא def")]
    [InlineData("אבג abc דהו", "והד abc גבא")]
    [InlineData("אבג 1,234.5 דהו", "והד 1,234.5 גבא")]
    [InlineData("100% אבג", "גבא 100%")]
    [InlineData("אבג +5", "5+ גבא")]
    [InlineData("ب 12-34", "34-12 ب")]
    [InlineData("אבג (abc) דהו", "והד )abc( גבא")]
    [InlineData("abc (אבג) 1", "abc (גבא) 1")]
    [InlineData("אבג abc (def) 1", "abc (def) 1 גבא")]
    [InlineData("abc \u2067אבג 1!\u2069 2", "abc !1 גבא 2")]
    [InlineData("\u202Eabc\u202C d", "cba d")]
    [InlineData("Segno אבג!", "Segno גבא!")]
    [InlineData(FromRight + "Segno אבג!", "!גבא Segno")]
    [InlineData("אב, abc!\nabc, אב!", "!abc ,בא\nabc, בא!")]
    public void EveryPartRunsItsWay(string text, string seen) => Assert.Equal(seen, Seen(text));

    [Fact]
    public void LinesBreakInTheOrderOfReading()
    {
        Assert.Equal("גבא\nabc\nוהד", Seen("אבג abc דהו", maxWidth: 100));
        Assert.Equal("abc גבא\nוהד", Seen("אבג abc דהו", maxWidth: 160));
    }

    [Theory]
    [InlineData("今日のエネルギーを受け取る", 230, "今日の\nエネルギーを\n受け取る")]
    [InlineData("進行状況を保存できません", 290, "進行状況を\n保存できません")]
    [InlineData("不具合でご迷惑をおかけしました", 330, "不具合でご迷惑を\nおかけしました")]
    [InlineData("ラッキーボックス", 100, "ラッキーボックス")]
    public void JapaneseLinesEndBetweenWords(string text, int width, string seen)
    {
        Font.Language = "ja";
        Assert.Equal(seen, Seen(text, width));
    }

    [Fact]
    public void LettersJoinAndBracketsTurn()
    {
        // The letter meem has four forms: alone, and at the beginning, in the middle and at the end of a word.
        var letters = Shape("م ممم").Letters;
        Assert.Equal(4, letters.Where(letter => letter.Glyph != letters[1].Glyph).Select(letter => letter.Glyph).Distinct().Count());
        Assert.Equal(Shape("(").Letters[0].Glyph, Shape("א)").Letters[1].Glyph);
        // A colour tag within a word does not change how its letters join.
        Assert.Equal(letters.Select(letter => letter.Glyph), Shape("م م<color=#FF0000>م</color>م").Letters.Select(letter => letter.Glyph));
    }

    [Fact]
    public void HanCharactersHaveTheFormOfTheLanguage()
    {
        string[] languages = ["ja", "ko", "zh-hans", "zh-hant"];
        var forms = languages.Select(language =>
        {
            Font.Language = language;
            return Shape("最後冠").Letters.Select(letter => letter.Glyph).ToArray();
        }).ToArray();
        Assert.DoesNotContain(forms, form => form.Contains((ushort)0));
        Assert.NotEqual(forms[0], forms[2]);
        Assert.NotEqual(forms[2], forms[3]);
    }

    [Theory]
    [InlineData("ここには、短い", "ここに\nは、短い")]
    [InlineData("あれは「文」", "あれは\n「文」")]
    [InlineData("これは王冠です", "これは\n王冠です")]
    [InlineData("한국어 문장", "한국어\n문장")]
    [InlineData("Tu viens ?", "Tu\nviens ?")]
    public void LinesBreakWhereTheirLanguageLetsThem(string text, string seen) => Assert.Equal(seen, Seen(text, maxWidth: 170));

    private static ShapedText Shape(string text) => ShapedText.Of(new(text, Font.Default, 40, false, true));

    private static string Seen(string text, float maxWidth = float.PositiveInfinity)
    {
        var layout = new TextLayout();
        layout.Arrange(Shape(text), maxWidth, 1, 1);
        return string.Join('\n', layout.Lines.Select(line =>
            string.Concat(Enumerable.Range(line.First, line.End - line.First)
                .Select(place => layout.Text.Plain[layout.Text.Letters[layout.LetterAt(place)].Index]))
                .Trim(' ').Replace("\u200F", "").Replace("\u2067", "").Replace("\u2069", "").Replace("\u202E", "").Replace("\u202C", "")));
    }
}
