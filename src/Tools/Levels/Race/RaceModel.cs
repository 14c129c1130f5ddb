using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the menu's model of the race: the racing car waits behind the cart, which paints its line.</summary>
internal static class RaceModel
{
    public static void Build(MenuModel model)
    {
        const float size = 0.36f;
        RacePaints paints = new();
        model.Add("Cube", "#7F93A6", new(0, -0.2f, 0), new(5.4f, 0.4f, 5.4f));
        model.AddWay("#161D2B", new(1.9f, 0, -2.1f), new(0.5f, 0, -2.1f), new(0.5f, 0, -0.6f), new(-0.6f, 0, -0.6f));
        var cart = model.Parts.Part("Cart", new(-1, 0.05f, -0.6f), new(0, -90, 0)).Scaled(0.4f);
        cart.Take(PaintCart.Build(paints));
        var car = model.Parts.Part("Car", new(-1.1f, 0.05f, 1.1f), new(0, -45, 0));
        car.Transform.LocalScale = new(size, size, 1);
        car.AddCarFront(paints);
        model.Dance(0.3f, car);
    }
}
