namespace Segno.Game;

/// <summary>A medal on the wall: dark steel behind a lock at first, coloured and shining once the player has won it.</summary>
public sealed class AchievementIcon : Component
{
    /// <summary>The size of a medal's place on the wall, in units.</summary>
    internal const float Size = 200;

    // The angle in degrees by which the shelf is tilted, so that it is seen slightly from above.
    private const float Tilt = -20;

    private const float MedalSize = 156;
    private const float Raise = 20;
    private const float Thickness = 6;

    // The position and the size of the shelf, as shares of the size of the medal's place.
    private const float ShelfPlace = -0.405f;
    private const float ShelfDepth = 0.34f;
    private const float ShelfHeight = 0.19f;

    // The material for medals that the player has not won. It removes most of their colours.
    private static readonly Material Carved = MakeCarved();

    private static readonly Color Steel = new(0.62f, 0.64f, 0.8f);

    private Image image = null!;
    private Image edge = null!;
    private Image light = null!;
    private SceneObject padlock = null!;

    [Authored] public MedalType medalType;

    private bool IsWon => LevelAchievementController.Instance.GetMedalTaskState(medalType) == LevelAchTaskType.Complete;

    internal static AchievementIcon Make(SceneObject wall, MedalType medal)
    {
        var face = wall.AddBox(medal.ToString(), Color.Clear).Sized(Size, Size);
        return face.SceneObject.Add<AchievementIcon>(icon =>
        {
            icon.medalType = medal;
            AddShelf(face.SceneObject);
            icon.light = face.SceneObject.AddPicture("glow", 260, 260, Style.Crown.WithAlpha(0.5f)).At(UiKit.Middle, 0, Raise);
            face.SceneObject.AddPicture("glow", 160, 28, Color.Black.WithAlpha(0.7f)).At(UiKit.Middle, 0, Raise - MedalSize / 2);
            // A darker copy slightly below the medal looks like its edge.
            icon.edge = face.SceneObject.AddNode("Edge").AddMedal(MedalSize, medal).At(UiKit.Middle, 0, Raise - Thickness);
            icon.image = face.SceneObject.AddMedal(MedalSize, medal).At(UiKit.Middle, 0, Raise);
            icon.padlock = AddLock(face.SceneObject);
            face.MakeButton(icon.OnButtonClicked);
            icon.initIcon();
        });
    }

    public void initIcon()
    {
        image.Material = edge.Material = IsWon ? null : Carved;
        image.Color = IsWon ? Color.White : Steel;
        edge.Color = (image.Color * 0.45f).WithAlpha(1);
        padlock.IsActive = !IsWon;
        light.SceneObject.IsActive = IsWon;
    }

    private static Material MakeCarved()
    {
        var grey = new Material(Shaders.Grey);
        grey.SetFloat("_EffectAmount", 0.6f);
        return grey;
    }

    // The medal stands on a shelf, which continues below the medals beside it.
    private static void AddShelf(SceneObject face)
    {
        var view = new SceneObject("Shelf", face);
        view.Transform.LocalScale = new(Size);
        view.Transform.LocalEulerAngles = new(Tilt, 0, 0);
        var look = Palette.Current;
        var paint = new Material(Shaders.Diffuse) { Color = Diorama.Lit(Color.Lerp(look.Surface, Color.White, 0.08f)) };
        view.Solid("Cube", new(0, ShelfPlace, 0), new(1.002f, ShelfHeight, ShelfDepth), paint);
    }

    // Adds a lock on the front of the shelf.
    private static SceneObject AddLock(SceneObject face)
    {
        var badge = face.AddNode("Lock");
        badge.RectTransform.AnchoredPosition = new(0, -90);
        badge.AddIcon(Icon.Lock, 30, Style.Text);
        return badge;
    }

    /// <summary>Highlights the medal after its reward was taken, until the page is opened again.</summary>
    public void UpdateIcon()
    {
        if (!IsWon) return;
        initIcon();
        image.Material = MedalTexts.Lit;
        image.Transform.LocalScale = new(1.6f);
        Tween.Scale(this, image.Transform, Vector3.One, Style.Slow).SetEase(Ease.OutBack).SetRealTime();
    }

    /// <summary>Shows the details of the medal if the player has won it; otherwise scrolls to the medal's row.</summary>
    public void OnButtonClicked()
    {
        MedalTexts.Report("ClickedMedalBtn", "ClickMedalPanelMedalBtn", medalType);
        if (IsWon) AchievementDesc.Open(medalType);
        else GameController.Instance.GetPanel<AchievementPanel>(GameState.MATCH).OrNull()?.goItem(medalType);
    }
}
