/*
 * A row with a fixed number of places for rewards. Init hides them and the row, Fill puts rewards
 * in, and then either Play lets the row grow in or Finish shows it at once. Init has to come
 * before Fill, which only shows places and hides none.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Places for rewards, which pop up together once the points are counted.</summary>
internal sealed class ResultRewards : Row
{
    private const string In = "Battle_GameResultScore01_Item_in01";

    private readonly Animator _itemAnimator = new()
    {
        States = new AnimatorStates { [In] = Motions.Grow(0.35f) },
    };

    public ResultRewards(int places)
    {
        (Gap, Pack, Align) = (4, Align.Center, Align.Center);
        Places = [.. Enumerable.Range(0, places).Select(_ => new ResultItem())];
        Children = Places;
        With = [_itemAnimator];
    }

    public IReadOnlyList<ResultItem> Places { get; }

    public void Init()
    {
        Alpha = 0;
        foreach (var item in Places)
            item.IsShown = false;
    }

    public IEnumerator Play()
    {
        Alpha = 1;
        _itemAnimator.Play(In);
        // Without a filled place there is no sound, though the routine still waits for the
        // animation.
        if (Places.Any(item => item.IsShown))
            Audio.Se.Play(Audio.SeConstants.se_get_item);
        yield return Wait.Seconds(_itemAnimator.Length);
    }

    public void Finish()
    {
        Alpha = 1;
        _itemAnimator.Play(In, 1);
    }

    /// <summary>Fills the places in order; what finds none isn't shown.</summary>
    public void Fill(IEnumerable<ItemModel>? rewards, EnumAddType tag)
    {
        // Rewards are sifted before they are paired, so no place is left empty between two. Zip
        // ends with the shorter side: of 5 matches for 4 places, the last is dropped.
        foreach (var (place, reward) in Places.Zip((rewards ?? []).Where(reward => reward.ItemId > 0 && reward.Tag == tag)))
        {
            place.SetCount(reward);
            place.IsShown = true;
        }
    }
}
