/*
 * Checks how the static Translator turns keys, values and counts into text and which language a
 * name or code selects. The later tests compare the shipped language files with the language
 * panel, the fonts and the built screens. Those fail over content rather than code, so their
 * messages name the missing language, characters or key.
 */
namespace Segno.Game.Tests;

public class TranslatorTests : GameTest
{
    [Fact]
    public void ValuesTakeTheirPlacesOrFollow()
    {
        // "5" fills {0}, and "x", which has no place of its own, is appended after a space.
        Assert.Equal("+1 energy in 5 s x", Translator.GetString("Next cube in {0} s", ["{0}"], ["5", "x"]));
        // The flag asks for capitals.
        Assert.Equal("PAUSED", Translator.GetString("Paused", true));
        Assert.Equal("Paused 2", Translator.GetString("Paused", "2"));
        // Keys are case-sensitive, and an unknown key gives an empty text instead of an exception.
        Assert.Equal("", Translator.GetString("paused"));
    }

    [Theory]
    [InlineData("fr", "French", "Oui")]
    [InlineData("FR-CA", "French", "Oui")]
    [InlineData("SA", "Arabic", "نعم")]
    [InlineData("Swedish", "English", "Yes")]
    [InlineData("SV", "English", "Yes")]
    [InlineData("Chinese", "Chinese", "是")]
    public void LanguagesGoByNamesAndCodes(string name, string used, string yes)
    {
        var told = new List<string>();
        // The recorded list must match exactly, so Init runs before the listeners are added and
        // cannot write to it.
        Translator.Init();
        Translator.LanguageWillChange += language => told.Add("will " + language);
        Translator.LanguageChanged += told.Add;
        Translator.UseLanguage(name);
        // The warning comes before the change, and both carry the resolved name: "FR-CA" is told
        // as "French", and "SV", which has no texts, as "English".
        Assert.Equal([$"will {used}", used], told);
        Assert.Equal((used, yes, used == "Arabic"), (Translator.usedLanguage, Translator.GetString("Yes"), Translator.rightToLeft));
        // The choice must outlive the session, so it is read again after a restart.
        Restart();
        Assert.Equal(used, Translator.usedLanguage);
    }

    [Theory]
    [InlineData("English", "1 crown", "2 crowns", "5 crowns", "21 crowns")]
    [InlineData("Russian", "1 корона", "2 короны", "5 корон", "21 корона")]
    [InlineData("Japanese", "王冠1個", "王冠2個", "王冠5個", "王冠21個")]
    [InlineData("Arabic", "تاج واحد", "تاجان", "5 تيجان", "21 تاجًا")]
    public void CountedThingsStandInTheirForm(string language, params string[] expected)
    {
        Translator.UseLanguage(language);
        // The four counts separate the plural rules. In Russian, 21 takes the form of 1, while 2
        // and 5 have their own; Japanese has one form for all four; Arabic writes 1 and 2 as words
        // without a digit.
        Assert.Equal(expected, new[] { 1, 2, 5, 21 }.Select(static count => Translator.GetCounted("COLLECT_CROWNS", count)));
    }

    /// <summary>
    /// Tags may use "-" or "_". The region is dropped for German but decides between the two
    /// Chinese scripts, and a language without texts, such as "eo", becomes English.
    /// </summary>
    [Theory]
    [InlineData("de-CH", "German")]
    [InlineData("ar", "Arabic")]
    [InlineData("zh_TW", "ChineseTraditional")]
    [InlineData("zh-CN", "ChineseSimplified")]
    [InlineData("eo", "English")]
    public void TheFirstStartSpeaksTheLanguageOfTheSystem(string tag, string language) => Assert.Equal(language, Translator.LanguageOf(tag));

    [Fact]
    public void TheLanguagesOnOfferAreThoseOfTheTexts()
    {
        var offered = World.Build("Panel/LanguagePannel")!
            .FindAll<SetLanguageButton>(includeInactive: true).Select(static button => Translator.NameOf(button.langName)).ToArray();
        // "Keys" lies among the language files but is no language, so it needs no button.
        var written = Resources.LoadAll<TextFile>("Translator")
            .Select(static file => file.Name["Localization_".Length..]).Where(static name => name != "Keys").ToArray();
        Assert.True(!written.Except(offered).Any(), $"LanguagePanel does not offer {string.Join(", ", written.Except(offered))}.");
        Assert.True(!offered.Except(written).Any(), $"content/texts.tsv has no column {string.Join(", ", offered.Except(written))}.");
    }

    [Fact]
    public void TheFontsHaveEveryCharacter()
    {
        Font[] fallbacks = [Load("Arial.ttf"), Load("fonts/NotoSansCJK"), Load("fonts/NotoSansArabic"), Load("fonts/NotoSansHebrew")];
        foreach (var file in Resources.LoadAll<TextFile>("Translator"))
        {
            // Contains also catches both Chinese files. The languages listed here may take each
            // character from any of the four fallback fonts; the others must find them all in
            // Manrope.
            var isOfOneFont = !new[] { "Japanese", "Korean", "Chinese", "Arabic", "Hebrew" }.Any(file.Name.Contains);
            // Runes keep surrogate pairs together, so a character outside the basic plane is
            // looked up whole.
            var missing = file.Text.EnumerateRunes()
                .Distinct().Where(rune => !(isOfOneFont ? [Load("fonts/Manrope")] : fallbacks).Any(font => font.HasAll(rune.ToString())));
            Assert.True(!missing.Any(), $"{file.Name} needs {string.Concat(missing)}: run the command \"fonts\" of the tools");
        }

        static Font Load(string path) => Resources.Load<Font>(path)!;
    }

    [Fact]
    public void ScreensShowNothingButTextsWithAKey()
    {
        // The language panel is excluded, because it shows each language by its own name.
        var panels = World.Templates.Where(static path => path.Contains('/') && path != "Panel/LanguagePannel").Select(static path => World.Build(path)!);
        // Inactive texts count too, because they may be shown later. Texts without letters, such
        // as plain numbers, need no key.
        foreach (var text in panels.Append(MainScene.Build()).SelectMany(static panel => panel.FindAll<Text>(includeInactive: true)))
            Assert.True(text.SceneObject.Get<TextTranslator>() != null || text.Content == "Segno" || !text.Content.Any(char.IsLetter),
                $"{text.SceneObject.Path} shows \"{text.Content}\" in every language: content/texts.tsv has no such key");
    }
}
