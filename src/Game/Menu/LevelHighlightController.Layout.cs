/*
 * Puts the title, tap area and particles under one content panel, so that they fade together, and
 * hands them to the controller on the root, whose `Kill` removes the whole tree.
 */
namespace Segno.Game;

// Creates the title and the particles that highlight a level.
public sealed partial class LevelHighlightController
{
    internal static void Make(SceneObject parent)
    {
        var root = parent.AddNode("LevelHighlight");
        root.RectTransform.Stretch();
        var content = root.AddNode("Content").Add<UiAnimation>(static panel => (panel.fadeInOut, panel.ShowHideDuration) = (true, Style.Normal));
        content.SceneObject.RectTransform.Stretch();
        root.Add<LevelHighlightController>(highlight =>
        {
            content.SceneObject.AddTapArea(highlight.Clicked);
            var title = content.SceneObject.AddLabel("New level", Style.Heading, bold: true).At(UiKit.Top, 0, -200);
            // Kept so that `Init` can replace the title with the key of a special level.
            highlight.titleTextTranslator = title.SceneObject.Get<TextTranslator>();
            highlight.uiAnims = [content];
            highlight.auraParticles = Sparks.Add(content.SceneObject, Style.Accent);
        });
    }
}
