/*
 * Builds one scene object per skin under a common "Skins" root and then puts the controller on
 * that root. Build runs the local function Add once per skin, and the order of these calls is the
 * order of the shop. Add fills in the values that skins share, lets the skin's tail dress the
 * settings, and returns them so that single skins can depart from the defaults in the same
 * statement.
 */
using Skin = Segno.Game.LineCustomizationNames;

namespace Segno.Game;

/// <summary>Builds all skins of the game, in the order of the shop.</summary>
internal static class Wardrobe
{
    /// <summary>
    /// Stored in Price like a real amount, so readers of Price must tell this marker from 0, the
    /// price of Line.
    /// </summary>
    private const int NotForSale = -1;

    public static void Build(SceneObject parent, float killEffectScale)
    {
        var root = new SceneObject("Skins", parent);
        Add(Skin.Line, 0, PlainTail()).canHats = [true, true, true, true, true];
        Add(Skin.Headphones, 450, HeadphonesLook.Tail());
        Add(Skin.Stalagmite, 600, StalagmiteLook.Tail());
        Add(Skin.Particle2, 600, CometLook.Tail());
        Add(Skin.Mountains, 600, MountainsLook.Tail());
        Add(Skin.Chaos, 600, ChaosLook.Tail());
        Add(Skin.Snowball, 600, SnowballLook.Tail());
        Add(Skin.Arrow, 600, ArrowLook.Tail());
        Add(Skin.Light, 900, LightLook.Tail());
        Add(Skin.Jester, 900, JesterLook.Tail());
        Add(Skin.PaintBrush, 1200, PaintBrushLook.Tail());
        Add(Skin.Mage, 2000, MageLook.Tail());
        Add(Skin.Balloon, 2500, BalloonLook.Tail());
        Add(Skin.Frankenstein, 3500, FrankensteinLook.Tail());

        Add(Skin.Particle3, NotForSale, StreamerLook.Tail()).FromLuckyBox = false;
        // Add has already set forEvent to NONE, so the event can only be assigned to the settings
        // it returns.
        var domino = Add(Skin.Domino, NotForSale, DominoLook.Tail());
        (domino.forEvent, domino.isTaskSwitching) = (SpecialEventType.NEWDESPACTIO_ACTIVITY, true);
        Add(Skin.Jelly, NotForSale, JellyLook.Tail());
        Add(Skin.Lightining, NotForSale, StormLook.Tail());
        Add(Skin.Slither, NotForSale, SlitherLook.Tail());
        Add(Skin.Witch, NotForSale, WitchLook.Tail());
        Add(Skin.Robot, NotForSale, RobotLook.Tail()).FromLuckyBox = false;
        root.Add<LineCustomizationController>();

        // The enum member's name becomes the object's name, the KeyName and the end of the prefab
        // path: Skin.Mage loads "Heads/Mage". Renaming a member therefore changes all three.
        LineCustomizationSettings Add(Skin type, int price, SkinTail tail)
        {
            var place = new SceneObject(type.ToString(), root);
            var head = new SceneObject("Head", place)
                .Add<PrefabLoader>(loader => (loader.type, loader.OriginPrefabPath) = (PrefabLoader.LoaderType.Prefab, $"Heads/{type}"));
            return place.Add<LineCustomizationSettings>(skin =>
            {
                skin.Type = type;
                skin.KeyName = type.ToString();
                skin.Price = price;
                skin.Head = head;
                skin.forEvent = SpecialEventType.NONE;
                skin.markedAsNew = false;
                skin.KillEffectScale = killEffectScale;
                // Dressing comes last, so the tail receives settings with type, price and head in
                // place, and what it sets is not overwritten here.
                tail.Dress(skin);
            });
        }
    }

    private static SkinTail PlainTail() => new SkinTail().Rail(0, 0, 1, 1);
}
