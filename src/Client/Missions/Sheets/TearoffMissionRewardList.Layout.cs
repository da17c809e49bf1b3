/*
 * Builds the way through the rewards and draws its state: time left, claimed count, gauge, steps
 * and the sign for a finished sheet. SetData draws it all through ShowSteps, ShowWay and
 * ShowAllClear, while the animation calls ShowWay alone for each frame between two steps.
 * Positions are parts of the way from 0 to 1, so that steps, gauge and arrow agree.
 */
using System.Globalization;

namespace Qel.Client.App;

public sealed partial class TearoffMissionRewardList
{
    /// <summary>Rewards that a sheet can have. The last one has a place of its own.</summary>
    private const int Places = 6;

    private const string AllClearComes = "League_Item_MissionSPList_AllClear_in01";
    private const string AllClearStays = "League_Item_MissionSPList_AllClear_loop01";

    private static readonly AnimatorStates _allClearStates = new()
    {
        Start = AllClearStays, [AllClearStays] = Motions.Still, [AllClearComes] = Motions.Grow(0.7f),
    };

    /// <summary>
    /// Indexed by slot, not by step; SlotOf turns one into the other.
    /// </summary>
    private readonly TearoffMissionRewardItem[] _items = [.. Enumerable.Range(0, Places)
        .Select(_ => new TearoffMissionRewardItem { Anchor = Anchor.LowerCenter, Y = 34 })];
    private readonly TearoffMissionGaugeCircle[] _circles = [.. Enumerable.Range(0, Places).Select(_ => new TearoffMissionGaugeCircle())];
    private readonly RestTime _limitTimeText = new() { Font = Fonts.Tag, Fit = (15, Fonts.Tag.Size), Grow = 1, Height = 30 };
    private readonly Label _achievedNumeratorCount = new() { Font = Fonts.Title };
    private readonly Label _achievedDenominatorCount = new() { Font = Fonts.Tag };
    private readonly Animator _allClearRoot = new() { States = _allClearStates };
    private readonly QelUIGauge _gauge = new() { Stretch = 0 };
    private readonly Panel _arrow = new() { Children = [new Image(Art.Ladybird) { X = 16, Y = 6, Width = 48, Height = 35 }] };
    private readonly Row _allClear;

    public TearoffMissionRewardList()
    {
        Back = Art.Cloth;
        (_gauge.FillRect, _gauge.FillImage) = (_gauge, _gauge.Add(new Image(Art.GaugeGold)));
        _allClear = new Row
        {
            Back = Art.NamePlateGold, X = 60, Y = 14, Padding = new Border(34, 10, 34, 6),
            Transform = { LocalEulerAngles = new(0, 0, 4) },
            With = [_allClearRoot],
            Children = [new Words("ぜんぶ クリア！") { Font = Fonts.Title }],
        };
        Children =
        [
            new Column
            {
                Anchor = Anchor.MiddleLeft, X = 18, Y = 2, Width = 126, Align = Align.Stretch, Gap = 4,
                Children =
                [
                    new Row
                    {
                        Gap = 4, Align = Align.Center,
                        Children = [new Image(Art.IconClock) { Width = 26, Height = 26 }, _limitTimeText],
                    },
                    new Row { Pack = Align.Center, Align = Align.End, Children = [_achievedNumeratorCount, _achievedDenominatorCount] },
                ],
            },
            new Panel
            {
                Stretch = new Border(154, 16, 58, 90),
                Children = [new Image(Art.GaugeWhite) { Stretch = 0, Color = Inks.Cloth }, _gauge, _arrow, .. _circles, .. _items],
            },
            _allClear,
        ];
    }

    /// <summary>
    /// Of four steps, 0, 1 and 2 keep their index and 3 takes slot 5. Slots stay distinct only
    /// while a sheet has at most Places steps.
    /// </summary>
    private static int SlotOf(int step, int steps) => step == steps - 1 ? Places - 1 : step;

    /// <summary>Ties something to a part of the way.</summary>
    private static void Place(Element element, float part)
    {
        // Equal left and right anchors pin the element to one point of its parent's width; its
        // vertical anchors stay as they are.
        element.Rect.AnchorMin = element.Rect.AnchorMin with { X = part };
        element.Rect.AnchorMax = element.Rect.AnchorMax with { X = part };
        element.X = 0;
    }

    private void ShowSteps(OrderedDictionary<long, MstTearoffMissionRewardRecord[]> steps, Data data)
    {
        // Slots that this sheet leaves out may still show steps of an earlier one.
        foreach (var part in _items.Concat<Element>(_circles))
            part.IsShown = false;
        foreach (var (index, (count, rewards)) in steps.Index())
        {
            var (item, circle) = (_items[SlotOf(index, steps.Count)], _circles[SlotOf(index, steps.Count)]);
            (item.IsShown, circle.IsShown) = (true, true);
            // Four steps lie at 0.25, 0.5, 0.75 and 1, spaced as GaugeValue counts them, so the
            // arrow stands at a step just when it is reached.
            Place(item, (index + 1f) / steps.Count);
            Place(circle, (index + 1f) / steps.Count);
            // The rows come by falling priority and a group has at least one, so the foremost
            // reward stands for the step.
            item.Init(rewards[0].GetRewardId());
            item.Play(index - data.MaxClearIndex);
            circle.Init(count, index <= data.MaxClearIndex);
        }
    }

    /// <summary>
    /// The count can't give the part by itself, as steps are equally long whatever they take: with
    /// steps at 2 and 6, a count of 4 lies at (1 + 0.5) / 2 = 0.75.
    /// </summary>
    private void ShowWay(long count, float part)
    {
        _achievedNumeratorCount.Text = count.ToString(CultureInfo.InvariantCulture);
        _gauge.SetValue(part);
        Place(_arrow, part);
    }

    /// <param name="state">How it shows; null hides it.</param>
    private void ShowAllClear(string? state)
    {
        // After each step GoOn hides the sign that SetData may have shown, so that Celebrate can
        // let it grow in.
        _allClear.IsShown = state is not null;
        if (state is not null)
            _allClearRoot.Play(state);
    }
}
