/*
 * Keeps one entry button for each game by cloning a template. RefreshView runs on enabling and
 * when a pause ends: it loads the data, matches the buttons to it, refreshes them, and then shows
 * Content only if there is data. LoadData sets the data to null, so RefreshButtons returns at once
 * and Content is hidden.
 */
namespace Segno.Game;

/// <summary>A list of the developers' other games. No service provides these games, so the list is always hidden.</summary>
public sealed class MoreGamesButton : ButtonBase
{
    /// <summary>
    /// The button at index i shows the game at index i. Buttons are reused between refreshes.
    /// </summary>
    private readonly List<MoreGamesGameButton> buttons = [];

    [Authored] public SceneObject? Content;

    /// <summary>The template of all entries. If it is null, the first entry below the same root is used.</summary>
    [Authored] public MoreGamesGameButton? MoreGamesGameButtonOrigin;

    public FamilyGameData[]? familyGameData { get; set; }

    public override bool IsActive => Content != null && Content.IsActive;

    public void RefreshButtons()
    {
        if (familyGameData is not { } games) return;
        // Destroys the surplus objects before their references leave the list. With 5 buttons and
        // 3 games, those at indexes 3 and 4 go.
        foreach (var extra in buttons.Skip(games.Length)) extra.SceneObject.Destroy();
        if (buttons.Count > games.Length) buttons.RemoveRange(games.Length, buttons.Count - games.Length);
        FindOrigin();
        if (MoreGamesGameButtonOrigin == null) return;
        for (var i = 0; i < games.Length; i++)
        {
            // The list grows by one per pass, so the index equals the count exactly when a button
            // is missing. With 2 buttons and 4 games, passes 2 and 3 each make a clone.
            if (i == buttons.Count)
            {
                var copy = MoreGamesGameButtonOrigin.SceneObject.Clone(MoreGamesGameButtonOrigin.SceneObject.Parent);
                copy.IsActive = true;
                buttons.Add(copy.Get<MoreGamesGameButton>()!);
            }

            buttons[i].Init(games[i]);
        }
    }

    protected override void Awake() => Listen(GameController.Instance.Paused, OnGamePaused);

    protected override void OnEnable() => RefreshView();

    protected override void Start() => FindOrigin();

    private void FindOrigin()
    {
        // Called from RefreshButtons as well as Start, because OnEnable comes before Start. The
        // search includes inactive objects, so the template may be hidden.
        if (MoreGamesGameButtonOrigin == null) MoreGamesGameButtonOrigin = SceneObject.Root.Find<MoreGamesGameButton>(includeInactive: true);
    }

    private void OnGamePaused(bool paused)
    {
        if (!paused) RefreshView();
    }

    private void RefreshView()
    {
        LoadData();
        RefreshButtons();
        foreach (var button in buttons) button.RefreshDataIfPossible();
        if (Content != null) Content.IsActive = familyGameData is not null;
        // Has to follow the change to Content, which IsActive reads.
        if (SceneObject.Get<LayoutElement>() is { } place) place.IsIgnored = !IsActive;
    }

    private void LoadData() => familyGameData = null;
}
