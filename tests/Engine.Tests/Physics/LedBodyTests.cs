/*
 * Moves riders over boxes and checks where they end up and which contacts they report. Move adds a
 * way that the next frame carries out, while an Ear on the rider records beginnings with "+" and
 * endings with "-". Take empties that record, so a second call gives just what is new. A led body
 * passes through walls and reports them, but it follows the ground, falls off edges and lands. A
 * rider has a low and a high box, and its position is 0.5 above the ground it stands on.
 */
namespace Segno.Engine.Tests;

public class LedBodyTests : PhysicsTest
{
    private static readonly Vector3 Diagonal = Vector3.Normalize(new(1, 0, 1));

    [Fact]
    public void GoesOverTheSeamsOfItsGroundAsIfThereWereNone()
    {
        // The boxes are 3 deep and 3 apart, so their edges meet exactly. The rider crosses them at
        // an angle, where a seam could stop it or turn it aside.
        for (var i = 0; i < 10; i++) Box($"g{i}", new(5, -0.5f, i * 3), new(60, 1, 3));
        var rider = Rider(new(0, 0.5f, 0));
        var ear = Ear(rider);
        for (var i = 1; i <= 120; i++)
        {
            rider.Move(Diagonal * 0.2f);
            Host.Step();
            Assert.Equal(0.5f, rider.Transform.Position.Y, 1e-3f);
            Assert.True(Vector3.Distance(new(0, rider.Transform.Position.Y, 0), rider.Transform.Position - Diagonal * 0.2f * i) < 1e-3f);
        }

        // The next box begins before the last one ends, because the rider stands on both above a
        // seam. After 120 moves it is at Z = 24 × 0.7071, about 16.97, just past the seam at 16.5,
        // so g5 has not ended yet.
        Assert.Equal("+g0 +g1 -g0 +g2 -g1 +g3 -g2 +g4 -g3 +g5 -g4 +g6", ear.Take());
        Assert.All(ear.Contacts.SelectMany(contact => contact.Points), point =>
        {
            // A hit on the side of a box would have a normal that does not point straight up. The
            // low box of the rider has its centre at -0.3 and is the one that touches.
            Assert.Equal(new Vector3(0, 1, 0), point.Normal);
            Assert.Equal(-0.3f, ((BoxCollider)point.Own).Center.Y);
        });
    }

    [Fact]
    public void OneLongFrameReportsAllThatWasCrossedInOrder()
    {
        Box("ground", new(0, -0.5f, 0), new(4, 1, 6));
        Box("crown", new(0, 0.5f, 1.5f), new(1, 1, 0.1f), isTrigger: true);
        Box("wall", new(0, 1, 2.4f), new(3, 2, 0.05f));
        Box("gate", new(0, 0.5f, 5), new(4, 3, 0.2f), isTrigger: true);
        Box("far", new(0, 0.5f, 6.2f), new(4, 3, 0.2f), isTrigger: true);
        var rider = Rider(new(0, 0.5f, 0));
        Host.Frame(0.02);
        Assert.Equal("+ground", Ear(rider).Take());
        // The whole way is a single move. The ground ends at Z = 3, behind the wall. The gate is
        // still touched at 5.3 and has no end, and the far volume begins at 6.1 and is not
        // reached.
        Lead(rider, new(0, 0, 5.3f));
        Assert.Equal("+crown +wall -crown -wall -ground +gate", Ear(rider).Take());
        Assert.Equal(5.3f, rider.Transform.Position.Z, 1e-4f);
    }

    [Fact]
    public void TurningOnTheWayCrossesOnlyWhatLiesOnTheCorner()
    {
        Box("corner", new(3, 0, 0), new(0.5f, 0.5f, 0.5f), isTrigger: true);
        Box("shortcut", new(1.5f, 0, 1.5f), new(0.5f, 0.5f, 0.5f), isTrigger: true);
        var rider = Rider(default, isKinematic: true);
        // Both moves fall into one frame, but the way keeps its corner at (3, 0, 0). A straight
        // line from start to end would cross the shortcut instead.
        rider.Move(new(3, 0, 0));
        rider.Move(new(0, 0, 3));
        Host.Frame(0.02);
        Assert.Equal("+corner -corner", Ear(rider).Take());
    }

    [Fact]
    public void ContactsTellWhichOwnColliderWasHit()
    {
        // The kerb is 0.2 high and lifts the rider off the ground, so the ground begins a second
        // time behind it. The wall is as high as both boxes, and the beam starts at 0.6, above the
        // low one.
        Box("ground", new(0, -0.5f, 0), new(4, 1, 40));
        Box("kerb", new(0, 0.1f, 3), new(4, 0.2f, 1));
        Box("wall", new(0, 1, 8), new(4, 2, 1));
        Box("beam", new(0, 0.9f, 11), new(4, 0.6f, 1));
        var rider = Rider(new(0, 0.5f, 0));
        for (var i = 0; i < 70; i++) Lead(rider, new(0, 0, 0.16f));
        var hits = Ear(rider)
            .Contacts.Select(contact => contact.Other.SceneObject.Name + ":" + string.Join("+",
                contact.Points.Select(point => ((BoxCollider)point.Own).Center.Y < 0 ? "low" : "high").Distinct()));
        // The order of the points within a contact does not matter, so both orders are written the
        // same way.
        Assert.Equal(["ground:low", "kerb:low", "ground:low", "wall:high+low", "beam:high"], hits.Select(hit => hit.Replace("low+high", "high+low")));
    }

    [Fact]
    public void FallsBehindTheEdgeAndLandsOnTheLowerGround()
    {
        Box("upper", new(0, -0.5f, 0), new(4, 1, 4));
        Box("lower", new(0, -3.5f, 10), new(4, 1, 30));
        var rider = Rider(new(0, 0.5f, 0));
        for (var i = 0; i < 60; i++) Lead(rider, new(0, 0, 0.15f));
        Assert.Equal("+upper -upper +lower", Ear(rider).Take());
        // The lower ground has its top at -3, and the rider stands 0.5 above it.
        Assert.Equal(-2.5f, rider.Transform.Position.Y, 1e-3f);
        var landing = Ear(rider).Contacts[^1];
        // A fall of 3 units ends at √(2 × 9.81 × 3), about 7.7 units per second. The sign is
        // positive because the ground comes towards the rider from below.
        Assert.InRange(landing.RelativeVelocity.Y, 6.5f, 8.5f);
        Assert.Equal(0, rider.Velocity.Y);
    }

    [Fact]
    public void ClimbsRamps()
    {
        Box("ground", new(0, -0.5f, 0), new(4, 1, 8));
        var ramp = Box("ramp", new(0, 0, 4), new(4, 0.2f, 8));
        ramp.Transform.EulerAngles = new(-20, 0, 0);
        var rider = Rider(new(0, 0.5f, -1));
        for (var i = 0; i < 10; i++) Lead(rider, new(0, 0, 0.6f));
        var slope = MathF.Tan(20 * Maths.Radians);
        // The ramp's middle passes through Y = 0 at Z = 4 and is one slope higher at Z = 5. Its
        // thickness and the rider's front edge, which is further up, add to that.
        Assert.InRange(rider.Transform.Position.Y, 0.5f + slope, 0.5f + slope * 3);
        // Climbing must not shorten the way forward: -1 + 10 × 0.6 = 5.
        Assert.Equal(5, rider.Transform.Position.Z, 1e-3f);
    }

    /// <summary>
    /// The last two frame times are shorter than a physics step of 0.02, so some frames pass
    /// without one. The rider must still be level with the lift after every frame, whether a body
    /// or a written position moves it.
    /// </summary>
    [Theory]
    [InlineData(0.02, 0.8f, false)]
    [InlineData(0.02, 0.8f, true)]
    [InlineData(1 / 60.0, 0.05f, false)]
    [InlineData(1 / 144.0, 0.02f, true)]
    public void RidesOnRisingGround(double frame, float rise, bool isBody)
    {
        var lift = Box("lift", new(0, -0.5f, 0), new(4, 1, 4));
        var liftBody = isBody ? lift.SceneObject.Add<Body>(body => body.IsKinematic = true) : null;
        var rider = Rider(new(0, 0.5f, -1));
        Lead(rider, new(0, 0, 0.02f));
        for (var i = 0; i < 50; i++)
        {
            if (liftBody is not null) liftBody.Move(new(0, rise, 0));
            else lift.Transform.Position += new Vector3(0, rise, 0);
            rider.Move(new(0, 0, 0.02f));
            Host.Frame(frame);
            Assert.Equal(lift.Transform.Position.Y + 1, rider.Transform.Position.Y, 1e-3f);
        }

        // A single beginning shows that the rider never lost the lift, even at 40 units per
        // second.
        Assert.Equal("+lift", Ear(rider).Take());
    }

    [Fact]
    public void WritingThePositionSweepsThroughNothingAndKeepsTheVelocity()
    {
        Box("wall", new(0, 0, 3), new(4, 4, 1));
        Box("here", default, new(2, 2, 2), isTrigger: true);
        Box("there", new(0, 0, 6), new(2, 2, 2), isTrigger: true);
        var rider = Rider(default);
        rider.UsesGravity = false;
        Host.Frame(0.02);
        Assert.Equal("+here", Ear(rider).Take());
        rider.Velocity = new(0, 0.5f, 0);
        // Writing the position replaces this move. If it were carried out as well, the wall would
        // be reported and the rider would end beyond "there".
        rider.Move(new(0, 0, 2.5f));
        rider.Transform.Position = new(0, 0, 6);
        Host.Frame(0.02);
        Assert.Equal("-here +there", Ear(rider).Take());
        Assert.Equal(new(0, 0.5f, 0), rider.Velocity);
    }
}
