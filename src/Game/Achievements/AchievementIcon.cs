namespace Segno.Game;

/// <summary>A medal on the wall: carved into its stone at first, golden and coloured once the player has won it.</summary>
public sealed class AchievementIcon : Component
{
    /// <summary>The size of a stone of the wall, in units.</summary>
    internal const float Size = 200;

    // The angle in degrees by which the wall is tilted, so that it is seen slightly from above.
    private const float Tilt = -14;
    private const float Depth = 0.34f;
    private const float Plate = 0.84f;

    // The material for medals that the player has not won. It removes most of their colours.
    private static readonly Material Carved = MakeCarved();

    private Image image = null!;
    private SceneObject plate = null!;
    private SceneObject rim = null!;

    [Authored] public MedalType medalType;

    private bool IsWon => LevelAchievementController.Instance.GetMedalTaskState(medalType) == LevelAchTaskType.Complete;

    internal static AchievementIcon Make(SceneObject wall, MedalType medal)
    {
        var face = wall.AddBox(medal.ToString(), Color.Clear).Sized(Size, Size);
        return face.SceneObject.Add<AchievementIcon>(icon =>
        {
            icon.medalType = medal;
            icon.AddStone(face.SceneObject);
            icon.image = face.SceneObject.AddMedal(Size * 0.7f, medal);
            face.MakeButton(icon.OnButtonClicked);
            icon.initIcon();
        });
    }

    public void initIcon()
    {
        image.Material = IsWon ? null : Carved;
        plate.Get<MeshRenderer>()!.SharedMaterial = Diorama.Paint(IsWon ? "#F7B23F" : "#DCE4F6");
        rim.Get<MeshRenderer>()!.SharedMaterial = Diorama.Paint(IsWon ? "#FFD574" : "#FFFFFF");
    }

    private static Material MakeCarved()
    {
        var grey = new Material(Shaders.Grey);
        grey.SetFloat("_EffectAmount", 0.7f);
        return grey;
    }

    private void AddStone(SceneObject face)
    {
        var view = new SceneObject("Stone", face);
        view.Transform.LocalScale = new(Size);
        view.Transform.LocalEulerAngles = new(Tilt, 0, 0);
        // The stones stand out of the wall by different lengths.
        var near = (int)medalType * 5 % 3 * 0.05f;
        var look = Palette.Current;
        view.Solid("Cube", new(0, 0, Depth / 2 + 0.1f - near), new(0.97f, 0.97f, Depth),
            new(Shaders.Diffuse) { Color = Diorama.Lit(Color.Lerp(look.Horizon, look.Sky, 0.3f + 0.15f * ((int)medalType * 7 % 4))) });
        plate = view.Add("Cylinder 40", "#DCE4F6", new(0, 0, 0.08f - near), new(Plate, 0.08f, Plate), new(90, 0, 0));
        rim = view.Add("Torus 40", "#FFFFFF", new(0, 0, 0.06f - near), new(Plate, 0.5f, Plate), new(90, 0, 0));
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
