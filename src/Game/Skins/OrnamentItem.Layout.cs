/*
 * Builds the two forms of the hat tile: a flat sheet that leads to the hats, and a stand with a
 * small model, a rim and a light. Both set `hatType`, which `Init` needs to find the hat's image,
 * and both get their buttons and lock from `AddAnswers`. `freshButton` later chooses which of
 * these is visible, while `Update` lights the stand through the fields filled here.
 */
namespace Segno.Game;

public sealed partial class OrnamentItem
{
    internal const float Width = 464;
    internal const float Height = 500;

    /// <summary>The width of a hat's stand in the hat shop, in interface units.</summary>
    internal const float StandWidth = 320;
    internal const float StandHeight = 340;

    private const string LockedColor = "#AAACB2";
    /// <summary>
    /// The rim has this colour while the line does not wear the hat. `Update` switches between it
    /// and the accent colour.
    /// </summary>
    private const string RimColor = "#83868F";
    private const float StandButton = 290;
    private const float HatSize = 1.25f;
    private const float ButtonWidth = 400;
    private const float ButtonHeight = 104;

    /// <summary>Creates the tile in the shop of skins that leads to the hats.</summary>
    internal static OrnamentItem MakeEntry(SceneObject grid) => Make(grid, HatType.CylinderHat, "Hats");

    /// <summary>Creates the stand of a hat. While the line wears the hat on `stage`, the stand shines.</summary>
    internal static OrnamentItem MakeStand(SceneObject grid, HatType hat, TextureImage stage)
    {
        var root = grid.AddNode("Stand");
        root.RectTransform.Size = new(StandWidth, StandHeight);
        return root.Add<OrnamentItem>(item =>
        {
            item.hatType = hat;
            var model = root.AddDiorama(100, 300);
            model.Parent!.Transform.LocalPosition += new Vector3(0, 40, 0);
            // The block reaches from -0.4 to 0, so its top is at height 0. Its colour is chosen
            // once, when the stand is built.
            model.Add("Cube", Hats.IsHatUnlocked(hat) ? "#FFFFFF" : LockedColor, new(0, -0.2f, 0), new(1.5f, 0.4f, 1.5f));
            // Each stand needs its own material, because `Update` recolours it for this hat alone.
            item.rim = new(Shaders.Diffuse);
            model.Solid("Cube", new(0, -0.48f, 0), new(1.7f, 0.16f, 1.7f), item.rim);
            item.light = root.AddPicture("glow", 440, 440, Style.Accent).At(UiKit.Middle, 0, 90);
            // `Still` and `Shown` share one place and size, because `Update` shows `Shown` just
            // while `Still` is inactive.
            item.headParent = AddPlace("Still").Transform;
            item.shown = AddPlace("Shown");
            // `OrnamentPanel` passes the same image to each stand, so it stops one preview before
            // it starts the next.
            item.previewIcon = stage;
            item.title = root.AddLabel(HatSelectionModel.NameKeyOf(hat), Style.Small, bold: true).Within(StandWidth - 20).At(UiKit.Bottom, 0, 34);
            item.AddAnswers(root, StandButton, -72);
            // Must come after `AddAnswers`, which creates `noUnlock`.
            var lockPlate = item.noUnlock.AddPill("Plate", 72, 72, Style.Ink);
            lockPlate.TakesTouches = false;
            lockPlate.SceneObject.AddIcon(Icon.Lock, 44, Style.Text);
            // Replaces the button-sized place from `AddAnswers`, so the lock sits on the stand and
            // not below it.
            item.noUnlock.RectTransform.Place(UiKit.Middle, new(0, -34), new(72));
        });

        SceneObject AddPlace(string name)
        {
            var place = root.AddNode(name);
            (place.RectTransform.AnchoredPosition, place.Transform.LocalScale) = (new(0, 106), new(HatSize));
            return place;
        }
    }

    private static OrnamentItem Make(SceneObject grid, HatType hat, string title)
    {
        // This tile gets no rim and no light, so `Update` ends early for it.
        var root = grid.AddSheet("Tile", Width, Height).SceneObject;
        return root.Add<OrnamentItem>(item =>
        {
            item.hatType = hat;
            item.AddPictures(root, 200, 1.44f);
            item.title = root.AddLabel(title, bold: true).Within(Width - 60).At(UiKit.Bottom, 0, 140);
            item.AddAnswers(root, ButtonWidth, 20);
        });
    }

    // Adds the buttons and the lock. Only one of them is visible at a time.
    private void AddAnswers(SceneObject root, float width, float foot)
    {
        decorateButton = AddAnswer("Wear it", OnButtonDecorate, main: true);
        selectionButton = AddAnswer("Take it off", OnButtonDecorateNone, main: false);
        // Does nothing if the panel of the shop is not found.
        enterButton = AddAnswer("Open",
            static () => GameController.Instance.GetPanel(GameState.HEAD_STORE).OrNull()?.Get<ShopPanel>()?.OnButtonOpenOrnamentPanel(), main: false);
        // Has the size and place of the buttons, so the lock appears exactly where a button would
        // be.
        noUnlock = root.AddBox("Locked", Color.Clear).Sized(width, ButtonHeight).At(UiKit.Bottom, 0, foot).SceneObject;
        noUnlock.AddIcon(Icon.Lock, 56, Style.QuietText);

        SceneObject AddAnswer(string text, Action clicked, bool main) =>
            root.AddButton(text, clicked, main: main, width: width).Sized(width, ButtonHeight).At(UiKit.Bottom, 0, foot).SceneObject;
    }
}
