namespace Segno.Game;

/// <summary>The dashes between two corners of the hint path. Each dash disappears when the head passes it.</summary>
public sealed class HintLine : HintPart
{
    private Vector3 startScale;
    private Color? startColor;
    private SpriteRenderer[] spRenderers = [];
    private float[] lineRenderersTimes = [];
    private int spRendererStartIndex;

    /// <summary>The first dash, from which the others are copied.</summary>
    [Authored] public SpriteRenderer line = null!;

    /// <summary>The point near the previous corner where the dashes begin.</summary>
    [Authored] public Transform endPos = null!;
    [Authored] public float EndPosTime;

    private protected override float Moment => EndPosTime;

    public override void ApplySetting(HintPathSetting setting)
    {
        foreach (var dash in SceneObject.FindAll<SpriteRenderer>(includeInactive: true))
            if (dash != line) dash.SceneObject.DestroyNow();
        LayDashes(setting.lengthPattern);
        spRenderers = [.. SceneObject.FindAll<SpriteRenderer>(includeInactive: true)];
        foreach (var dash in spRenderers)
        {
            dash.Sprite = setting.GuideLine;
            if (setting.material is { } material) dash.SharedMaterial = material;
        }

        FillLineRenderersTimes(setting.linePartTimeOffset);
        LevelInited();
    }

    public override void ApplyColor(Color[] colors, int sortOrder)
    {
        foreach (var dash in SceneObject.FindAll<SpriteRenderer>(includeInactive: true)) (dash.Color, dash.SortingOrder) = (ColorOf(colors), sortOrder);
    }

    /// <summary>Scales a dash to `length` and places its start at `cursor`. Returns the position of its end.</summary>
    public Vector3 SetLineFromSetting(SpriteRenderer dash, float length, Vector3 cursor)
    {
        var place = dash.Transform;
        var scale = place.LocalScale;
        place.LocalScale = Vector3.One;
        place.LocalScale = new Vector3(length, scale.Y, scale.Z) / place.WorldScale;
        var share = length / Transform.LocalScale.X;
        place.LocalPosition = cursor with { X = cursor.X + share / 2 };
        return cursor with { X = cursor.X + share };
    }

    /// <summary>
    /// Computes the level times in seconds at which the dashes disappear, about when the head passes them. `timeOffset` delays all of them.
    /// </summary>
    public void FillLineRenderersTimes(float timeOffset) =>
        lineRenderersTimes = [.. spRenderers.Select(dash =>
            EndPosTime + LevelBase.GetZPosTime(level, Vector3.Distance(dash.Transform.Position, endPos.Position) / GameCharacter.DiagonalLength) + timeOffset)];

    public override void LevelInited()
    {
        startColor ??= line.Color;
        base.LevelInited();
        for (var i = 0; i < spRenderers.Length; i++)
            if (lineRenderersTimes[i] < StartTime) spRenderers[i].Color = spRenderers[i].Color.WithAlpha(0);
        Show(StartTime >= visibleTime);
    }

    public override void LevelReseted()
    {
        spRendererStartIndex = 0;
        Transform.LocalScale = startScale;
        foreach (var dash in spRenderers) dash.Color = startColor ?? dash.Color;
    }

    /// <summary>Shows the dashes if the level time has reached `visibleTime`, otherwise hides them.</summary>
    public void CheckAvailabilityTime()
    {
        var isDue = level!.CurrentTime >= visibleTime;
        if (spRenderers[0].IsEnabled != isDue) Show(isDue);
    }

    protected override void Awake()
    {
        base.Awake();
        startScale = Transform.LocalScale;
    }

    protected override void Update()
    {
        if (level == null || !level.IsPlaying || spRenderers.Length == 0) return;
        CheckAvailabilityTime();
        if (spRendererStartIndex == spRenderers.Length || level.CurrentTime <= lineRenderersTimes[spRendererStartIndex]) return;
        var passed = spRenderers[spRendererStartIndex++];
        passed.Color = passed.Color.WithAlpha(0);
    }

    // Places the dashes from `endPos` to the position of this object. The length of the last copy is adjusted so that the copy ends there.
    private void LayDashes(float[] pattern)
    {
        var scale = Transform.LocalScale.X;
        if (scale <= 0 || pattern.Length == 0 || Array.Exists(pattern, static length => !(length > 0))) return;
        if (Vector3.Distance(Transform.Position, endPos.Position) <= pattern[0]) return;
        var cursor = SetLineFromSetting(line, pattern[0], endPos.LocalPosition);
        SpriteRenderer? last = null;
        for (var i = 1; cursor.X < 0; i++)
        {
            var part = i % pattern.Length;
            if (part % 2 == 1) cursor.X += pattern[part] / scale;
            else cursor = SetLineFromSetting(last = line.Clone(SceneObject), pattern[part], cursor);
        }

        if (last == null) return;
        var place = last.Transform;
        var from = place.LocalPosition.X - place.LocalScale.X / 2;
        place.LocalScale = place.LocalScale with { X = MathF.Abs(from) };
        place.LocalPosition = place.LocalPosition with { X = from / 2 };
    }

    private void Show(bool isOn)
    {
        foreach (var dash in spRenderers) dash.IsEnabled = isOn;
    }
}
