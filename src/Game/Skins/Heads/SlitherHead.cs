namespace Segno.Game;

/// <summary>A snake whose body parts follow its head. It grows when the line collects diamonds.</summary>
public sealed partial class SlitherHead : Component
{
    private const int HiddenAtStart = 10;
    private const float FollowTime = 0.07f;

    private readonly List<MeshRenderer> bodyRenderers = [];
    private readonly List<Color> bodyColors = [];
    private readonly List<SlitherBodyMovement> bodyMovements = [];
    private LevelBase? level;
    private Routine? retractRoutine;

    // The number of parts at the end of the tail that are hidden during a run. Collected diamonds reveal them one by one.
    private int extraTails = HiddenAtStart;
    private bool isDissolving;
    private bool isEmitting;
    private int dissolveIndex;

    /// <summary>The parts of the body, beginning with the part behind the head.</summary>
    [Authored] public List<Transform> slitherBodyParts = [];
    [Authored] public List<MeshRenderer> headMeshes = [];

    /// <summary>The parent object of the body parts.</summary>
    [Authored] public Transform TailsParent = null!;
    [Authored] public ParticleSystem? deathParticle;

    private int VisibleParts => slitherBodyParts.Count - extraTails;

    /// <summary>Shows all parts of the snake, gathered at the head.</summary>
    [SceneCallable]
    public void ResetBodyOnStart()
    {
        isDissolving = false;
        dissolveIndex = 0;
        ShowHead(true);
        TailsParent.SceneObject.SetParent(SceneObject);
        foreach (var part in slitherBodyParts) part.Position = Transform.Position;
        foreach (var renderer in bodyRenderers) renderer.IsEnabled = true;
        foreach (var movement in bodyMovements) movement.IsEnabled = true;
    }

    /// <summary>Resets the number of hidden parts, unless the run starts from a checkpoint. <see cref="DisableExtraTail"/> hides these parts.</summary>
    [SceneCallable]
    public void ResetExtraTails()
    {
        if (LevelsController.FocusedOrCurrentLevel.OrNull() is not { StartingFromCheckpoint: true }) extraTails = HiddenAtStart;
    }

    [SceneCallable]
    public void DisableExtraTail()
    {
        for (var i = Math.Max(bodyRenderers.Count - extraTails, 0); i < bodyRenderers.Count; i++) bodyRenderers[i].IsEnabled = false;
    }

    [SceneCallable]
    public void InitEvents()
    {
        if (LevelsController.FocusedOrCurrentLevel.OrNull() is not { } focused || ReferenceEquals(focused, level)) return;
        DisableEvents();
        level = focused;
        level.OnDiamontCollected += RevealExtraTail;
    }

    [SceneCallable]
    public void DisableEvents()
    {
        if (level != null) level.OnDiamontCollected -= RevealExtraTail;
        level = null;
    }

    [SceneCallable] public void HeroStoppedEvent() => HideTail();

    [SceneCallable] public void HeroRestartedEvent() => ShowTail();

    /// <summary>Moves the parts of the body together behind the head.</summary>
    [SceneCallable]
    public void HideTail()
    {
        retractRoutine?.Stop();
        retractRoutine = Run(RetractTail());
    }

    [SceneCallable]
    public void ShowTail()
    {
        retractRoutine?.Stop();
        Follow(FollowTime);
    }

    [SceneCallable]
    public void PlayDeathAnimation()
    {
        ShowHead(false);
        if (deathParticle != null)
        {
            deathParticle.Transform.Position = Transform.Position;
            deathParticle.RateOverDistance = 15;
            deathParticle.Play();
        }

        isDissolving = isEmitting = true;
        foreach (var movement in bodyMovements) movement.IsEnabled = false;
    }

    /// <summary>Detaches the body from the head, so that the parts move only by following.</summary>
    [SceneCallable] public void DisconnectBody() => TailsParent.SceneObject.SetParent(SceneObject.Root);

    protected override void Start()
    {
        foreach (var part in slitherBodyParts)
        {
            var renderer = part.SceneObject.Get<MeshRenderer>()!;
            bodyRenderers.Add(renderer);
            bodyColors.Add(renderer.OwnColor ?? renderer.SharedMaterial.Color);
            bodyMovements.Add(part.SceneObject.Get<SlitherBodyMovement>()!);
        }
    }

    protected override void Update()
    {
        if (dissolveIndex >= VisibleParts)
        {
            isDissolving = false;
            StopDeathEmission();
        }

        if (!isDissolving) return;
        if (deathParticle != null) deathParticle.Transform.Position = slitherBodyParts[dissolveIndex].Position;
        bodyRenderers[dissolveIndex++].IsEnabled = false;
    }

    // Destroys the parts as well, because they may have been moved to another parent and would otherwise stay in the world.
    protected override void OnDestroy()
    {
        DisableEvents();
        if (TailsParent != null) TailsParent.SceneObject.Destroy();
    }
}
