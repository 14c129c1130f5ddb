namespace Segno.Game;

/// <summary>The tile of one hat in the hat shop, or the tile that opens the hat shop.</summary>
public sealed partial class OrnamentItem : PreviewTile
{
    // How much of its colour a locked hat loses: 0 is nothing, 1 everything.
    private const float LockedGrey = 0.6f;

    private DecorateLocation location;

    // The light above a stand in the hat shop, and the material of the stand's rim.
    private Image? light;
    private Material? rim;

    // The hat in full colour. It replaces the small model while the line on the stage wears the hat.
    private SceneObject? shown;

    [Authored] public HatType hatType;
    [Authored] public Text? title;

    // `selectionButton` takes the hat off, and `decorateButton` puts it on. `enterButton` opens the shop of hats, and `noUnlock` marks a locked hat.
    [Authored] public SceneObject selectionButton = null!;
    [Authored] public SceneObject decorateButton = null!;
    [Authored] public SceneObject enterButton = null!;
    [Authored] public SceneObject noUnlock = null!;

    private static HatSelectionModel Hats => HatSelectionModel.Instance;

    /// <summary>Sets the screen and the index of the tile, and adds the image of the hat.</summary>
    public void Init(DecorateLocation place, int index)
    {
        location = place;
        Init(LineCustomizationNames.Line, index, Hats.GetHatThumbPath(hatType));
        if (rim is not null && !Hats.IsHatUnlocked(hatType)) headParent.SceneObject.Drain(LockedGrey);
        if (shown != null) Resources.Load<SceneObject>(Hats.GetHatThumbPath(hatType))?.SetParent(shown, keepWorldPose: false);
        freshButton();
    }

    public void freshButton()
    {
        if (location == DecorateLocation.None) return;
        var isInShop = location == DecorateLocation.Shop;
        var isOwned = Hats.IsHatUnlocked(hatType);
        var isWorn = Hats.CurrentHat == hatType;
        enterButton.IsActive = isInShop;
        noUnlock.IsActive = !isInShop && !isOwned;
        selectionButton.IsActive = !isInShop && isOwned && isWorn;
        decorateButton.IsActive = !isInShop && isOwned && !isWorn;
    }

    public void OnButtonDecorate() => Wear(hatType);

    public void OnButtonDecorateNone() => Wear(HatType.None);

    public override void RefreshView()
    {
        if (LineCustomizationController.Instance is not { } skins || Entry.OrNull() is not { } entry) return;
        var isUnlocked = skins.IsUnlocked(type);
        if (newBadge != null) newBadge.IsActive = entry.IsNew;
        if (isUnlocked) SceneObject.IsActive = true;
        else if (entry.isTaskSwitching && ActivityController.IsBeginner) SceneObject.IsActive = false;
        if (premiumFrame != null) premiumFrame.IsActive = entry.IsPremium;
        PlaySelectAnim(isUnlocked && skins.CurrentSettings == entry);
    }

    protected override void Awake() => freshButton();

    protected override void Update()
    {
        base.Update();
        if (light == null || rim is null) return;
        // The stand is lit while the line on the stage wears its hat.
        light.IsEnabled = !headParent.SceneObject.IsActive;
        if (shown != null) shown.IsActive = light.IsEnabled;
        rim.Color = Diorama.Lit(light.IsEnabled ? Style.Accent : Palette.Read(RimColor));
    }

    private static void Wear(HatType hat)
    {
        Hats.SetCurrentHat(hat);
        GameController.Instance.GetPanel(GameState.Ornament_Panel).OrNull()?.Get<OrnamentPanel>()?.freshItemsButton();
    }
}
