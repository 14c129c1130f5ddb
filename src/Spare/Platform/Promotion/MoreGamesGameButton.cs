/*
 * Displays one game in a list entry. Init only stores the game; RefreshDataIfPossible then fills
 * the texts and the icon, or sets refreshDataScheduled so that OnEnable does it later. The
 * button's caption comes from the translator instead of the game, so a language change updates it
 * alone.
 */
namespace Segno.Game;

/// <summary>An entry for another game of the developers, with a link to it.</summary>
public sealed class MoreGamesGameButton : Component
{
    private FamilyGameData? familyGameData;
    private bool refreshDataScheduled;

    [Authored] public Image? GameIcon;
    [Authored] public Text? GameTitle;
    [Authored] public Text? SubTitle;
    [Authored] public Text? ButtonText;

    public void Init(FamilyGameData game) => familyGameData = game;

    /// <summary>Refreshes the entry. If it is disabled, it refreshes when it is enabled again.</summary>
    public void RefreshDataIfPossible()
    {
        // Computed anew on each call, so the call from OnEnable clears the flag once the entry is
        // active.
        refreshDataScheduled = !(SceneObject.IsActiveInTree && IsEnabled);
        if (!refreshDataScheduled) RefreshData();
    }

    public void RefreshData()
    {
        if (familyGameData is not { } game) return;
        if (GameTitle != null) GameTitle.Content = game.title;
        if (SubTitle != null) SubTitle.Content = game.subtitle;
        UpdateButtonText();
        // The texts are set even on an inactive entry, but the icon is loaded only while the entry
        // is active in the tree.
        if (GameIcon == null || !SceneObject.IsActiveInTree) return;
        GameIcon.Sprite = Resources.Load<Sprite>(game.icon_image_path);
        // If the resource is missing, the image is disabled and the path is logged.
        GameIcon.IsEnabled = GameIcon.Sprite is not null;
        if (!GameIcon.IsEnabled) Log.Error("[More games] Error while loading image : " + game.icon_image_path);
    }

    [SceneCallable]
    public void Clicked()
    {
        if (familyGameData is { } game) QVXSDKBindings.QVXClickFamilyGames(game.jsonValue);
    }

    protected override void Awake() => Listen(Translator.LanguageChanged, LanguageChanged);

    protected override void OnEnable()
    {
        if (refreshDataScheduled) RefreshDataIfPossible();
    }

    private void LanguageChanged(string language) => UpdateButtonText();

    private void UpdateButtonText()
    {
        // The language can change before Init has supplied a game; the caption then stays as it
        // is.
        if (familyGameData is null || ButtonText == null) return;
        ButtonText.Content = Translator.GetString("Download");
        Translator.ValidateText(ButtonText);
    }
}
