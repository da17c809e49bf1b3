using Qel.Content.Tutorial;
using static Qel.Shared.Master.MstCardEnum;

namespace Qel.Content.Tests.Master;

public class HandTests
{
    /// <summary>Scripts name cards; where they lie follows from what was played before.</summary>
    [Fact]
    public void A_played_card_leaves_its_place_to_the_next_one()
    {
        var hand = new Hand([MOUSE, ALICE, WOLF, ONI, PETER, ZEUS, HOOK, CLOWN]);
        hand.Play(ALICE);
        hand.Play(PETER);
        hand.Play(ALICE); // it isn't in the hand any more

        Assert.Equal((0, 1, 3), (hand.Find(MOUSE), hand.Find(ZEUS), hand.Find(ONI)));
        Assert.Throws<InvalidDataException>(() => hand.Find(ALICE));
    }
}
