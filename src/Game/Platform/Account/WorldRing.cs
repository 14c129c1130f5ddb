using System.Collections;

namespace Segno.Game;

/// <summary>
/// The models of all visible levels around a podium with the player's look. Playable levels stand in front, and the others are grey. Finished levels shine.
/// </summary>
internal sealed class WorldRing : Component
{
    // The distances in units from the middle of the ring to its side and to its upper edge.
    private const float Reach = 425;
    private const float Height = 345;

    // The height in units of the space that the model of a level fills at the sides of the ring.
    private const float ModelSpace = 148;

    // Larger values make the models in front larger and give them more space. With 0, all models would look equally far away.
    private const float Depth = 0.3f;

    // The number of interface units in one unit of the podium's model. The following sizes are in units of this model.
    private const float Unit = 178;
    private const float Podium = 1.9f;
    private const float PodiumHeight = 0.4f;
    private const float HeadSize = 1.6f;
    private const float LineWidth = 0.9f;

    // The property for the width of drawn lines, and its value on this page in units of the level's model.
    private const string LineWidthOfDrawings = "_Width";
    private const float ThinLine = 0.02f;

    private SceneObject podium = null!;

    /// <summary>Adds the ring. It is about 1000 units wide and 850 high, with its middle in the middle of the parent.</summary>
    public static WorldRing Add(SceneObject parent)
    {
        var root = parent.AddNode("Worlds");
        root.AddPicture("glow", 900, 620, Style.Accent.WithAlpha(0.35f));
        var ring = root.Add<WorldRing>();
        ring.podium = root.AddDiorama(Unit).Part("Podium", new(0, -PodiumHeight, 0));
        ring.podium.AddBrick("#F2A030", default, new(Podium + 0.2f, 0.1f, Podium + 0.2f));
        var stone = new Material(Shaders.Diffuse) { Color = Diorama.Lit(Color.Lerp(Style.Surface, Color.White, 0.3f)) };
        ring.podium.Solid("Cube", new(0, PodiumHeight / 2, 0), new(Podium, PodiumHeight, Podium), stone);
        return ring;
    }

    protected override void Start()
    {
        ShowLook();
        Run(AddLevels());
    }

    // Shows the head of the player's skin, or the plain line with its hat.
    private void ShowLook()
    {
        if (LineCustomizationController.Instance?.CurrentSettings.OrNull() is not { } skin) return;
        var top = podium.Part("Look", new(0, PodiumHeight, 0));
        var hats = HatSelectionModel.Instance;
        var hasHat = skin.Type == LineCustomizationNames.Line && hats.CurrentHat != HatType.None;
        if (hasHat && Resources.Load<SceneObject>(hats.GetHatPath(hats.CurrentHat)) is { } hat)
        {
            top.AddBrick("#FFFFFF", default, new(LineWidth));
            var head = top.Part("Hat", new(0, LineWidth, 0));
            head.Transform.LocalScale = new(LineWidth);
            hat.SetParent(head, keepWorldPose: false);
            return;
        }

        RewardSlot.Load(RewardSlot.Add(Diorama.FacingViewer(top.Part("Head", new(0, 0.5f, 0)), Unit), HeadSize), skin.ThumbnailPath);
    }

    // Adds one model per frame, so that the frame rate stays smooth.
    private IEnumerator AddLevels()
    {
        var shown = LevelsController.INSTANCE.Levels.Where(static level => level.CanShowHiddenLevel);
        var levels = shown.OrderByDescending(LevelPreviewButton.IsReady).ToArray();
        foreach (var (i, level) in levels.Index())
        {
            // The first level stands in front, the next ones alternately to its left and to its right.
            AddLevel(level, (i + 1) / 2 * (i % 2 == 0 ? -1f : 1) / levels.Length);
            yield return Wait.NextFrame;
        }
    }

    // `way` is the clockwise distance from the lowest point of the ring, as a share of a full turn. Negative values go anticlockwise.
    private void AddLevel(LevelBase level, float way)
    {
        var angle = way * MathF.Tau;
        var (sin, cos) = MathF.SinCos(angle + Depth * MathF.Sin(angle));
        var stage = SceneObject.AddNode(level.Name);
        var size = ModelSpace / (1 - Depth * cos);
        stage.RectTransform.Size = new(size);
        stage.Transform.LocalPosition = new(-Reach * sin, -Height * cos, -Height * cos * Diorama.DepthOfHeight);
        if (level.IsCompleted) stage.AddPicture("glow", 1.6f * size, 1.3f * size, Style.Crown.WithAlpha(0.6f));
        if (stage.ShowModel(level, "LuckyBoxPrefabs/Levels").OrNull() is not { } model) return;
        if (!LevelPreviewButton.IsReady(level)) model.Drain();
        ThinLines(model);
        stage.Add<PopIn>();
    }

    // Makes the lines of a drawn model thinner, because they would merge at this size.
    private static void ThinLines(SceneObject model)
    {
        foreach (var renderer in model.FindAll<MeshRenderer>(includeInactive: true))
        {
            if (!renderer.SharedMaterial.Has(LineWidthOfDrawings)) continue;
            renderer.SharedMaterial = renderer.SharedMaterial.Copy();
            renderer.SharedMaterial.SetFloat(LineWidthOfDrawings, ThinLine);
        }
    }
}
