namespace Segno.Game;

/// <summary>A medal on the wall: dark behind a lock at first, golden and coloured once the player has won it.</summary>
public sealed class AchievementIcon : Component
{
    /// <summary>The size of a medal's place on the wall, in units.</summary>
    internal const float Size = 200;

    // The angle in degrees by which the wall is tilted, so that it is seen slightly from above.
    private const float Tilt = -14;
    private const float Plate = 0.76f;

    // The height of the medal's middle above the middle of its place, as a share of `Size`.
    private const float Raise = 0.04f;

    // The material for medals that the player has not won. It removes most of their colours.
    private static readonly Material Carved = MakeCarved();

    private Image image = null!;
    private SceneObject plate = null!;
    private SceneObject rim = null!;
    private SceneObject padlock = null!;

    [Authored] public MedalType medalType;

    private bool IsWon => LevelAchievementController.Instance.GetMedalTaskState(medalType) == LevelAchTaskType.Complete;

    internal static AchievementIcon Make(SceneObject wall, MedalType medal)
    {
        var face = wall.AddBox(medal.ToString(), Color.Clear).Sized(Size, Size);
        return face.SceneObject.Add<AchievementIcon>(icon =>
        {
            icon.medalType = medal;
            icon.AddShelf(face.SceneObject);
            icon.image = face.SceneObject.AddMedal(Size * 0.64f, medal).At(UiKit.Middle, 0, Raise * Size);
            icon.padlock = AddLock(face.SceneObject);
            face.MakeButton(icon.OnButtonClicked);
            icon.initIcon();
        });
    }

    public void initIcon()
    {
        image.Material = IsWon ? null : Carved;
        image.Color = IsWon ? Color.White : new(0.62f, 0.64f, 0.72f);
        padlock.IsActive = !IsWon;
        plate.Get<MeshRenderer>()!.SharedMaterial = Diorama.Paint(IsWon ? "#F7B23F" : "#3A4260");
        rim.Get<MeshRenderer>()!.SharedMaterial = Diorama.Paint(IsWon ? "#FFD574" : "#6B7598");
    }

    private static Material MakeCarved()
    {
        var grey = new Material(Shaders.Grey);
        grey.SetFloat("_EffectAmount", 0.7f);
        return grey;
    }

    // The medal stands on a white board, which continues below the medals beside it.
    private void AddShelf(SceneObject face)
    {
        var view = new SceneObject("Shelf", face);
        view.Transform.LocalScale = new(Size);
        view.Transform.LocalEulerAngles = new(Tilt, 0, 0);
        view.Add("Cube", "#FFFFFF", new(0, -0.4f, 0.1f), new(1.002f, 0.07f, 0.4f));
        plate = view.Add("Cylinder 40", "#3A4260", new(0, Raise, 0.08f), new(Plate, 0.08f, Plate), new(90, 0, 0));
        rim = view.Add("Torus 40", "#6B7598", new(0, Raise, 0.06f), new(Plate, 0.5f, Plate), new(90, 0, 0));
    }

    private static SceneObject AddLock(SceneObject face)
    {
        var badge = face.AddPill("Lock", 56, 56, Style.Ink).At(UiKit.Middle, 0.3f * Size, -0.22f * Size);
        badge.TakesTouches = false;
        badge.SceneObject.AddIcon(Icon.Lock, 34, Style.Text);
        return badge.SceneObject;
    }

    /// <summary>Highlights a medal that was just won until the page is opened again.</summary>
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
