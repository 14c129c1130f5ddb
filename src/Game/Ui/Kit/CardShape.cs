namespace Segno.Game;

/// <summary>Gives a card the room of a wide window: its subject stands beside the texts, and the card grows as far as the height allows.</summary>
public sealed class CardShape : Component
{
    // Of the subject's place, in units of the card.
    private const float SubjectWidth = 760;
    private const float SubjectHeight = 640;
    private const float MostGrowth = 1.6f;

    // Of the whole card; the height leaves the counters at the top of the window free, and as much at its foot.
    private const float LargestCard = 1.4f;
    private const float MostHeight = 1540;

    private SceneObject? place;
    private SceneObject? column;
    private int turn;
    private bool isWide;

    /// <summary>A part of the card's column; null while the card has only texts and buttons.</summary>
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
        var scale = isWide ? Math.Min(SubjectHeight / subject.RectTransform.Size.Y, MostGrowth) : 1;
        subject.RectTransform.AnchoredPosition = default;
        subject.RectTransform.Size = subject.RectTransform.Size with { X = isWide ? SubjectWidth / scale : Card.Inner };
        subject.Transform.LocalScale = Vector3.One * scale;
        place.IsActive = isWide;
    }

    private void Fit() => Transform.LocalScale = isWide ? Vector3.One * Math.Clamp(MostHeight / SceneObject.RectTransform.Size.Y, 1, LargestCard) : Vector3.One;
}
