/*
 * Runs three tweens at once on one ticket image, for its rotation, opacity and position. Player
 * resets the image and starts them, and Play collects them in a list so that ResetAnimation can
 * kill them. Disabling the object resets it too, so a ticket that is shown again has its start
 * values.
 */
namespace Segno.Game;

/// <summary>Animates a lost ticket: it tips over, falls and fades.</summary>
public sealed class TowerEndPanelAnimation : Component
{
    private readonly List<Tween> tweens = [];

    [Authored] public float during = 1;
    [Authored] public Vector3 StartPos;
    [Authored] public Vector3 EndPos = new(0, 0, -70);
    [Authored] public RotateMode RotateMode;
    [Authored] public Ease RoationCurve = Ease.InQuad;
    [Authored] public Ease AlphaCure = Ease.InCubic;
    [Authored] public Ease PostionCurve = Ease.InBack;
    [Authored] public Image AlphaImage = null!;
    [Authored] public float StartValue = 1;
    [Authored] public float EndValue;
    [Authored] public Vector2 StartPostionPos;
    [Authored] public Vector2 EndPostionPos = new(0, -160);
    [Authored] public Signal StartCallBack = new();
    [Authored] public Signal ComplateCallBack = new();
    [Authored] public bool isPlayerOneTime = true;

    private RectTransform Place => SceneObject.RectTransform;

    /// <summary>Adds a second ticket image in front of `ticket`. Only the second image is animated.</summary>
    internal static TowerEndPanelAnimation Add(SceneObject ticket)
    {
        var picture = ticket.AddIcon(Icon.Ticket, ticket.RectTransform.Size.X, Style.Crown);
        // Stays hidden until TowerEndWindow counts this ticket as present or Player runs.
        picture.SceneObject.IsActive = false;
        return picture.SceneObject.Add<TowerEndPanelAnimation>(made => made.AlphaImage = picture);
    }

    public void Player()
    {
        SceneObject.IsActive = true;
        // Without this, tweens of an earlier call would compete with the new ones, which also need
        // the start values to run from.
        ResetAnimation();
        Play(Tween.LocalRotation(this, Place, EndPos, during, RotateMode).SetEase(RoationCurve));
        Play(Tween.Alpha(this, AlphaImage, EndValue, during).SetEase(AlphaCure));
        StartCallBack.Raise();
        // All three tweens last equally long, so one callback is enough to mark the end.
        Play(Tween.AnchoredPosition(this, Place, EndPostionPos, during).SetEase(PostionCurve).OnComplete(ComplateCallBack.Raise));
    }

    public void ResetAnimation()
    {
        // The tweens must end first, because a running tween would overwrite the values set below.
        foreach (var tween in tweens) tween.Kill();
        tweens.Clear();
        Place.LocalEulerAngles = StartPos;
        Place.AnchoredPosition = StartPostionPos;
        AlphaImage.Color = AlphaImage.Color.WithAlpha(StartValue);
    }

    protected override void OnDisable() => ResetAnimation();

    private void Play(Tween tween) => tweens.Add(tween.SetLoops(isPlayerOneTime ? 1 : -1).SetRealTime());
}
