/*
 * Builds the consent popup from code, as the template "Panel/ConsentPopup". Make creates a
 * stretched root with a dark shade, an animator and the controller, then a card whose three
 * buttons call the controller's methods. Fade supplies the clips for the two animator states.
 */
namespace Segno.Game;

// Builds the question about personal data.
public sealed partial class GDPRController
{
    [Template("Panel/ConsentPopup")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("ConsentPopup");
        root.RectTransform.Stretch();
        root.AddBox("Shade", Style.Ink.WithAlpha(0.9f)).SceneObject.RectTransform.Stretch();
        root.Add<CanvasGroup>();
        var animator = root.Add<Animator>(component => component.States = new()
        {
            Default = "Show",
            States = { new("Show", Fade("Show", 0, 1)), new("Hide", Fade("Hide", 1, 0)) },
        });
        // Must exist before the card, which takes the controller and binds its methods to the
        // buttons.
        var controller = root.Add<GDPRController>();
        controller.popupMotion = root.Add<PopupMotion>(motion => motion.animationController = animator);

        var card = new Card(controller, "Consent title");
        card.AddModel(Icon.Lock);
        card.AddText("Consent text");
        card.AddMain("Yes", controller.YesButtonPressed);
        card.AddQuiet("No", controller.NoButtonPressed).SceneObject.Add<BackButton>();
        card.AddQuiet("Privacy policy", controller.PPButtonPressed);
        return root;
    }

    /// <summary>
    /// Length equals the time of the last key, so the clip ends when alpha reaches `to`.
    /// </summary>
    private static AnimationClip Fade(string name, float from, float to) => new()
    {
        Name = name,
        Length = Style.Normal,
        Tracks = { new("", "Alpha", new(new(0, from), new(Style.Normal, to))) },
    };
}
