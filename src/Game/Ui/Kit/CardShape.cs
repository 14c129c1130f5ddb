namespace Segno.Game;

/// <summary>Adapts a card to a wide window: its subject stands beside the texts, and the card grows as far as the height allows.</summary>
public sealed class CardShape : Component
{
    // Size of the subject's area, in units of the card. `MaxGrowth` is the maximum factor by which the subject grows.
    private const float SubjectWidth = 760;
    private const float SubjectHeight = 640;
    private const float MaxGrowth = 1.6f;

    // Maximum scale of the whole card, and the maximum height in units to which it grows. This height leaves the counters at the top of the window
    // free, and as much space at the bottom.
    private const float MaxCard = 1.4f;
    private const float MaxHeight = 1540;

    private SceneObject? place;
    private SceneObject? column;
    private int turn;
    private bool isWide;

    /// <summary>The picture or model that the card is about; null if the card has only texts and buttons.</summary>
    [Authored] public SceneObject? Subject;

    protected override void Start() => SceneObject.FollowWindow(width =>
    {
        if (WindowShape.HasTwoColumns(width) == isWide) return;
        isWide = !isWide;
        if (Subject != null) MoveSubject(Subject);
        Fit();
    });

    // Texts may change and parts may be switched off at any time.
    protected override void LateUpdate() => Fit();

    private void MoveSubject(SceneObject subject)
    {
        if (place == null)
        {
            (place, column, turn) = (SceneObject.AddNode("Subject"), subject.Parent, subject.SiblingIndex);
            place.RectTransform.Size = new(SubjectWidth, SubjectHeight);
            place.SiblingIndex = 0;
        }

        subject.SetParent(isWide ? place : column, keepWorldPose: false);
        if (!isWide) subject.SiblingIndex = turn;
        var scale = isWide ? Math.Min(SubjectHeight / subject.RectTransform.Size.Y, MaxGrowth) : 1;
        subject.RectTransform.AnchoredPosition = default;
        subject.RectTransform.Size = subject.RectTransform.Size with { X = isWide ? SubjectWidth / scale : Card.Inner };
        subject.Transform.LocalScale = Vector3.One * scale;
        place.IsActive = isWide;
    }

    private void Fit() => Transform.LocalScale = isWide ? Vector3.One * Math.Clamp(MaxHeight / SceneObject.RectTransform.Size.Y, 1, MaxCard) : Vector3.One;
}
