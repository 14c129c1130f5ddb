using System.Text.RegularExpressions;

namespace Segno.Game.Tests;

/// <summary>Tests that the texts of each language use the same words and quotation marks.</summary>
public class WordingTests : GameTest
{
    // The texts that contain the name of a song or a skin, each with its placeholders for such names.
    private static readonly (string Key, string[] Places)[] TextsWithNames =
    [
        ("TaskText1", ["{0}"]), ("TaskText3", ["{0}"]), ("songfinish", ["{0}"]), ("songcrowns", ["{0}"]), ("songskin", ["{0}"]), ("songskinpieces", ["{0}"]),
        ("Tower promise", ["{0}"]), ("cupgoals", ["{1}", "{2}"]), ("Open lucky box and may get {0}!", ["{0}"]),
    ];

    /// <param name="marks">The quotation marks before and after a name, separated by "|".</param>
    /// <param name="replaced">A regular expression for outdated words. Two words for the same thing would confuse players.</param>
    /// <param name="words">The words to use instead, in the same order.</param>
    [Theory]
    [InlineData("English", "“|”", @"\b(skin|reviv|checkpoint|cube)", "look, continue, crown, energy")]
    [InlineData("French", "«\u00A0|\u00A0»", @"\b(morceau|tâche|course|reprise|tenue)", "fragment, mission, partie, repartir, style")]
    [InlineData("German", "„|“", @"\b(Aussehen|Fortsetzung|Pfad|Leiste|freie Läufe|Würfel)", "Look, weiterspielen, Weg, Balken, Gratisläufe, Energie")]
    [InlineData("Spanish", "«|»", @"\b(aspecto|billete|tarea|continuacion)", "estilo, ticket, misión, continuar")]
    [InlineData("Portuguese", "“|”", @"\b(aspecto|corrida|tarefa|continuaç)", "visual, partida, missão, continuar")]
    [InlineData("Italian", "«|»", @"\b(aspetto|corsa|compiti|ricompens|ripres)", "stile, partita, missioni, premio, ripartire")]
    [InlineData("Russian", "«|»", @"\b(скин|куб(?!ок)|возрожд)", "облик, энергия, продолжить")]
    [InlineData("Japanese", "「|」", "見た目|スキン|かけら|ごほうび|課題|線", "スタイル, スタイル, ピース, 報酬, ミッション, ライン")]
    [InlineData("Korean", "‘|’", "모습|스킨|과제|라인|막대|이어 하기|(?<!동)영상", "스타일, 스타일, 미션, 선, 게이지, 이어하기, 동영상")]
    [InlineData("ChineseSimplified", "“|”", "外观|皮肤|点按", "造型, 造型, 点击")]
    [InlineData("ChineseTraditional", "「|」", "外觀|皮膚|點按", "造型, 造型, 點擊")]
    [InlineData("Arabic", "«|»", @"\b(خطوات|شكل)", "فيديوهات, مظهر")]
    [InlineData("Hebrew", "״|״", @"\b(סרגל|החייא|שלך|בשבילך|אותך)", "פס, להמשיך, שלכם, בשבילכם, אתכם")]
    public void ALanguageKeepsItsWordsAndMarks(string language, string marks, string replaced, string words)
    {
        var texts = Resources.LoadAll<TextFile>("Translator").Single(file => file.Name == "Localization_" + language).Text;
        var found = Regex.Match(texts, $".*({replaced}).*", RegexOptions.IgnoreCase);
        Assert.True(!found.Success, $"\"{found.Value}\" has \"{found.Groups[1].Value}\", of {replaced}: the game says {words}");

        Translator.UseLanguage(language);
        var unmarked = TextsWithNames.Where(text =>
            !text.Places.All(place => Translator.GetString(text.Key).Contains(marks.Replace("|", place, StringComparison.Ordinal), StringComparison.Ordinal)));
        Assert.True(!unmarked.Any(),
            $"A name needs {marks.Replace("|", "…", StringComparison.Ordinal)} in {string.Join(", ", unmarked.Select(static text => text.Key))}.");
    }
}
