/*
 * Shows the rewards for helping beside either the number of times left or the words that today's
 * limit is reached. Init fills everything at once, without the animation that ResultRewards
 * offers.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>What helping a player has brought, and how often it still pays today.</summary>
public sealed class ResultSupport : QelElement
{
    private readonly ResultSupportCount _supportCount = new();
    private readonly Words _supportLimit = new("きょうは おしまい") { Font = Fonts.Strong, Width = 250, Wraps = true };
    private readonly ResultRewards _items = new(places: 4);

    public ResultSupport()
    {
        Y = ResultBoard.Place;
        (Width, Height) = (ResultBoard.Wide, ResultBoard.Tall);
        var words = new Column
        {
            Width = 300, Gap = 8, Pack = Align.Center,
            Children = [new Words("おうえんの ごほうび") { Font = Fonts.Head, Fit = (16, 28), Height = 38 }, _supportCount, _supportLimit],
        };
        Children = [new ResultBoard { Children = [words, _items] }];
    }

    public void Init(int remainingNum, bool upperLimit, List<ItemModel>? rewardItems)
    {
        (_supportCount.IsShown, _supportLimit.IsShown) = (!upperLimit, upperLimit);
        _supportCount.Set(remainingNum);
        // Hides the places of an earlier call and makes the row transparent; as Play isn't called
        // here, Alpha has to be set back to 1.
        _items.Init();
        _items.Alpha = 1;
        _items.Fill(rewardItems, EnumAddType.SupportReward);
    }
}
