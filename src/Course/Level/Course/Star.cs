namespace Segno.Game;

/// <summary>
/// A crown on the course. When the line takes the crown, its glow flies to `crownRenderer`, a flat sign that lights up. The sign goes out when a run
/// starts from this crown.
/// </summary>
[ForLevels]
public sealed class Star : Component, IVolumeListener
{
    private const float ArcHeight = 5;
    private const float UsedHeight = 10;

    private readonly List<Tween> auraTweens = [];
    private Tween? fadeTween;
    private LevelBase? level;
    private bool isCollected;
    private bool isUsed;

    /// <summary>The index of the crown. If it is -1, the crown's position in the list of crowns is used.</summary>
    [Authored] public int predefinedIndex = -1;
    /// <summary>Raised when a crown is created on a course.</summary>
    internal static Signal<Star> Awoken = new();

    [Authored] public string CrownOutlineObjectName = "CrownOutline";
    [Authored] public SceneObject crownMesh = null!;

    /// <summary>The flat sign that lights up when the crown is taken.</summary>
    [Authored] public SpriteRenderer crownRenderer = null!;
    [Authored] public ParticleSystem? Aura;
    [Authored] public float AuraSpriteTweenDuration = 1.25f;
    [Authored] public Vector3 AuraUsedOffsetPos;

    /// <summary>The number of semitones by which the sound is transposed, so that it fits the song.</summary>
    [Authored] public int Tone;

    public Signal<Star> OnStarCollected = new();

    public int ID { get; private set; }

    private Color CrownColor => crownMesh.Get<MeshRenderer>() is { } renderer ? renderer.SharedMaterial.Color : Color.White;
    private Vector3 SignPosition => crownRenderer.Transform.Position;

    public void Init(int index, LevelBase level)
    {
        this.level = level;
        ID = predefinedIndex == -1 ? index : predefinedIndex;
        crownMesh.IsActive = true;
        LightSign(0);
    }

    public void ResetStar()
    {
        StopAnimations();
        if (Aura != null) Aura.Stop(clear: true);
        crownMesh.IsActive = true;
        LightSign(0);
        isCollected = isUsed = false;
    }

    /// <summary>Marks the crown as taken, without an animation.</summary>
    public void ForceCollect()
    {
        if (isCollected) return;
        isCollected = true;
        level.OrNull()?.StarReached(ID);
        LightSign(1);
        crownMesh.IsActive = false;
    }

    /// <summary>Makes the flat sign of the taken crown (`crownRenderer`) go out when the run continues.</summary>
    public void StarUsed()
    {
        if (!isCollected || isUsed) return;
        isUsed = true;
        if (level != null) Listen(level.OnStart, ShowUsed);
    }

    public void VolumeEntered(Collider other)
    {
        if (isCollected || other.SceneObject.Get<Hero>() is null) return;
        isCollected = true;
        ShowCollected();
        OnStarCollected.Raise(this);
    }

    protected override void Awake()
    {
        Awoken.Raise(this);
        if (Aura == null) return;
        TintAura(CrownColor.WithAlpha(0));
        Aura.Play();
        Aura.SceneObject.SetParent(SceneObject);
    }

    protected override void Update() => crownMesh.Transform.Rotate(new(0, 1, 0));

    protected override void OnDisable() => StopAnimations();

    private void ShowCollected()
    {
        StopAnimations();
        crownMesh.IsActive = false;
        if (Aura == null)
        {
            LightSign(1);
            return;
        }

        var (duration, sign) = (AuraSpriteTweenDuration, SignPosition);
        StartAura(crownMesh.Transform.Position);
        var aura = Aura.Transform;
        auraTweens.Add(Tween.Position(this, aura, sign, duration, Axes.X).SetEase(Ease.InOutSine).OnComplete(EndAura));
        auraTweens.Add(Tween.Position(this, aura, sign, duration, Axes.Z).SetEase(Ease.InOutSine));
        auraTweens.Add(Tween.Position(this, aura, sign + new Vector3(0, ArcHeight, 0), duration / 2, Axes.Y).SetEase(Ease.InSine));
        auraTweens.Add(Tween.Position(this, aura, sign, duration / 2, Axes.Y).SetEase(Ease.OutSine).SetDelay(duration / 2).OnStart(() => FadeSign(1)));
    }

    private void ShowUsed()
    {
        level.OrNull()?.OnStart.Remove(ShowUsed);
        StopAnimations();
        if (Aura == null)
        {
            FadeSign(0);
            return;
        }

        var start = SignPosition + AuraUsedOffsetPos;
        StartAura(start);
        auraTweens.Add(Tween.Position(this, Aura.Transform, start + new Vector3(0, UsedHeight, 0), AuraSpriteTweenDuration, Axes.Y)
            .SetEase(Ease.InOutSine).OnStart(() => FadeSign(0)).OnComplete(EndAura));
    }

    private void StartAura(Vector3 position)
    {
        TintAura(CrownColor);
        Aura!.Stop(clear: true);
        Aura.Transform.Position = position;
        Aura.Play();
    }

    private void TintAura(Color color)
    {
        foreach (var particles in Aura!.SceneObject.FindAll<ParticleSystem>()) particles.StartColor = particles.StartColorTo = color;
    }

    private void FadeSign(float alpha) =>
        fadeTween = Tween.Alpha(this, crownRenderer, alpha, AuraSpriteTweenDuration / 4).SetEase(Ease.OutSine).OnComplete(() => fadeTween = null);

    private void LightSign(float alpha) => crownRenderer.Color = crownRenderer.Color.WithAlpha(alpha);

    private void EndAura()
    {
        foreach (var tween in auraTweens) tween.Kill();
        auraTweens.Clear();
    }

    private void StopAnimations()
    {
        EndAura();
        fadeTween?.Kill();
        fadeTween = null;
    }
}
