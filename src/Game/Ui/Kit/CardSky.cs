namespace Segno.Game;

/// <summary>Draws the sky of the level in focus behind the large image of a card.</summary>
internal sealed class CardSky : Component
{
    private const int Steps = 32;

    // The card shows the sky of the menu from this height on. 0 is the lower edge of the screen, 1 the upper one.
    private const float Lowest = 0.44f;

    // The lower part of the sky that blends into the ground, as a share of the sky's height.
    private const float Blend = 0.3f;

    // The colour of the ground on a wide card: 0 is the colour of the card, 1 the dark ground of the menu.
    private const float Darkness = 0.45f;

    // The radius of the card's round corners in units.
    private const float Corner = 60;

    // The size of the landscape on the card, relative to a landscape that fills the window.
    private const float LandScale = 0.5f;

    // The height in the sky whose colour appears at the top of a wide card. The sky above this height is too dark.
    private const float Highest = 0.86f;

    // The height in units of the light upper edge and the dark lower edge of a wide card. The sky does not cover them.
    private const float Rim = 4;

    // On a wide card, the width in units over which the sky fades out towards the texts.
    private const float SoftSide = 120;
    private const float Length = 3000;

    // The height in units of the light at the top of each card. The sky hides this light, so `Soften` draws it again where the sky fades out.
    private const float LightHeight = 56;
    private const float Light = 0.047f;
    private const int LightStrips = 6;

    private Gradient colors = null!;
    private SceneObject side = null!;
    private Landscape land = null!;
    private float paintedFoot;
    private Color paintedGround;

    public static CardSky Add(SceneObject sheet)
    {
        var sky = sheet.AddNode("Sky");
        sky.SiblingIndex = 0;
        sky.Add<LayoutElement>(static element => element.IsIgnored = true);
        var window = sky.AddNode("Window");
        window.RectTransform.Stretch();
        window.Add<Mask>();
        var colors = window.AddNode("Colors").Add<Gradient>(static gradient =>
        {
            gradient.Frame = UiKit.Picture("card");
            gradient.Frame?.Border = new(Corner);
            gradient.TakesTouches = false;
        });
        var land = Landscape.Add(window);
        (land.Scale, land.HasLight, land.Lowest) = (LandScale, false, Corner / 2);
        var side = window.AddNode("Side");
        side.RectTransform.Stretch();
        Soften(side);
        return sky.Add<CardSky>(made => (made.colors, made.land, made.side) = (colors, land, side));
    }

    /// <summary>Draws the sky on the upper part of an upright card, `length` units high.</summary>
    public void CoverTop(float length)
    {
        SceneObject.RectTransform.Place(UiKit.Top, default, new(SceneObject.Parent!.RectTransform.Size.X, length));
        colors.SceneObject.RectTransform.Stretch(0, -Corner);
        side.IsActive = false;
        (land.Horizon, land.Lowest) = (0.26f, Corner / 2);
        Paint(Corner / (length + Corner), 1, Palette.Current.Card);
    }

    /// <summary>
    /// Draws the sky on one side of a wide card, `length` units wide. `foot` is the height at which the sky begins, as a share of the card's height.
    /// </summary>
    public void CoverSide(float length, float foot)
    {
        var isRight = Translator.rightToLeft;
        var height = SceneObject.Parent!.RectTransform.Size.Y;
        foot = Math.Clamp(foot, 0, 0.9f);
        SceneObject.RectTransform.Place(isRight ? UiKit.Right : UiKit.Left, default, new(length, height - 2 * Rim));
        colors.SceneObject.RectTransform.Stretch(isRight ? -Corner : 0, 0, isRight ? 0 : -Corner);
        side.IsActive = true;
        // The landscape begins above the details of the card, which stand below the large image.
        (land.Horizon, land.Lowest) = (foot + 0.12f, Math.Max(Corner / 2, MathF.Round(foot * height)));
        Paint(foot, Highest, Color.Lerp(Palette.Current.Card, Palette.Current.Ground, Darkness));
    }

    /// <summary>Makes the image in `window` fade out towards the texts of a wide card. A <see cref="Mask"/> must clip the window.</summary>
    public static void Soften(SceneObject window)
    {
        var edge = window.AddNode("Edge").Add<Gradient>(static gradient => gradient.TakesTouches = false);
        edge.Colors = [Palette.Current.Card, Palette.Current.Card.WithAlpha(0)];
        // A `Gradient` is always vertical, so this one is rotated by 90 degrees.
        var (isRight, place) = (Translator.rightToLeft, edge.SceneObject.RectTransform);
        place.Place(isRight ? UiKit.Left : UiKit.Right, default, new(Length, SoftSide));
        place.Pivot = UiKit.Bottom;
        place.LocalEulerAngles = new(0, 0, isRight ? -90 : 90);
        const float width = SoftSide / LightStrips;
        var (corner, step) = isRight ? (UiKit.TopLeft, width) : (UiKit.TopRight, -width);
        for (var i = 0; i < LightStrips; i++)
        {
            var light = window.AddNode("Light").Add<Gradient>(static gradient => gradient.TakesTouches = false);
            light.Colors = [Color.White.WithAlpha(0), Color.White.WithAlpha(Light * (1 - (i + 0.5f) / LightStrips))];
            light.SceneObject.RectTransform.Place(corner, new(i * step, 0), new(width, LightHeight));
        }
    }

    private void Paint(float foot, float top, Color ground)
    {
        if (Math.Abs(foot - paintedFoot) < 0.01f && ground == paintedGround) return;
        (paintedFoot, paintedGround) = (foot, ground);
        var look = Palette.Current;
        colors.Colors = [.. Enumerable.Range(0, Steps + 1).Select(step =>
        {
            var height = Math.Max(((float)step / Steps - foot) / (1 - foot), 0);
            return Color.Lerp(ground, look.At(Lowest + (top - Lowest) * height), Math.Min(height / Blend, 1));
        })];
    }
}
