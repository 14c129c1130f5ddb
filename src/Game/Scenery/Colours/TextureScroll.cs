namespace Segno.Game;

/// <summary>From a moment of the song on, moves the picture on a surface from one place to another.</summary>
public abstract class TextureScroll : TimeAnimator
{
    private Vector2 offsetDev;

    [Authored] public Vector2 initOffset;
    [Authored] public Vector2 EndOffset;

    /// <summary>Seconds of one way.</summary>
    [Authored] public float duration;

    /// <summary>That of its object, where this has one.</summary>
    [Authored] public Material? material { get; set; }

    /// <summary>On its way.</summary>
    protected bool startAni { get; set; }

    /// <summary>Seconds of the way that are over.</summary>
    protected float time { get; set; }

    /// <summary>A new start goes on where the last one ended.</summary>
    protected virtual bool KeepsTime => false;

    public override void Init(LevelBase _level)
    {
        if (!WasTriggered)
        {
            material = FindMaterial();
            SetToStartPos(false);
        }

        base.Init(_level);
    }

    [SceneCallable]
    public void SetToStartPos(bool force)
    {
        if (material is null) return;
        (startAni, time) = (false, 0);
        Show();
    }

    [SceneCallable]
    public void StartAni()
    {
        if (!KeepsTime) time = 0;
        startAni = true;
        offsetDev = EndOffset - initOffset;
    }

    protected abstract Material? FindMaterial();

    /// <summary>The way is over; where nothing else is done, it begins anew.</summary>
    protected virtual void Arrived() => time = 0;

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        StartAni();
    }

    protected override void Update()
    {
        if (!startAni) return;
        if (material is null)
        {
            startAni = false;
            return;
        }

        time += Clock.FrameTime;
        Show();
        if (time >= duration) Arrived();
    }

    protected void Show()
    {
        if (material is not null) material.TextureOffset = initOffset + offsetDev * (time == 0 ? 0 : Maths.SafeRatio(time, duration));
    }
}
