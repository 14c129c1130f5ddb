/*
 * Tweens a colour offset instead of the colour itself, so that several animators can add their
 * offsets to one material.
 */
namespace Segno.Game;

/// <summary>Colours a material at its trigger time in the song. If several animators change the same material, their effects add up.</summary>
public sealed class MaterialAnimator : AnimatorBase
{
    private Vector4 added;

    [Authored] public Material? material;
    [Authored] public Color StartColor;
    [Authored] public Color EndColor;

    private Color Added
    {
        get => Color.From(added);
        set
        {
            // Swaps this animator's previous share for the new one and leaves the rest: a channel
            // at 0.5 with a share of 0.2 becomes 0.6 when the share rises to 0.3.
            material!.Color = Color.From(material.Color.ToVector() + value.ToVector() - added);
            added = value.ToVector();
        }
    }

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        StopAnimation();
        material?.Color = StartColor;
    }

    protected override void InitTween()
    {
        if (material is null) return;
        added = default;
        // The target is the distance from the present colour, so 0.3 with an `EndColor` of 0.8
        // gives a share of 0.5.
        tween = Tween.Value(this, () => Added, value => Added = value, Color.From(EndColor.ToVector() - material.Color.ToVector()), duration, material);
        base.InitTween();
    }

    protected override void OnEnable()
    {
        material?.Color = StartColor;
        base.OnEnable();
    }
}
