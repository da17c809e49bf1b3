/*
 * Combines four piece outlines and four colours into three kinds of emblem: piece on shield, piece
 * in a ring, and shield alone. Whole, Small and Base choose the parts and hand them to Draw, which
 * makes a square picture with its origin in the middle. PaintShield and PaintPiece do the painting
 * and scale the canvas only for their own shapes. A piece therefore has one outline for both
 * sizes.
 */
using Qel.Content.Kit;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>
/// Marks of the four arenas in which rivals fight: pieces of a board game on a shield, alone in a ring, and the bare
/// shield.
/// </summary>
internal static class RivalEmblems
{
    /// <summary>
    /// Two closed contours: the body, and the cross above it. The top at y -31 is the highest of
    /// the four pieces, so this one limits how far they can be scaled.
    /// </summary>
    private const string King = "M-17,27 L-14,8 C-25,2 -26,-13 -13,-14 C-7,-14 -3,-10 0,-6 C3,-10 7,-14 13,-14 C26,-13 25,2 14,8 L17,27 Z M-3,-11 L-3,-19 L-10,-19 L-10,-25 L-3,-25 L-3,-31 L3,-31 L3,-25 L10,-25 L10,-19 L3,-19 L3,-11 Z";
    private const string Queen = "M-18,27 L-15,9 L-27,-14 L-13,-4 L-9,-23 L0,-7 L9,-23 L13,-4 L27,-14 L15,9 L18,27 Z";
    private const string Rook = "M-19,27 L-15,-6 L-21,-12 L-21,-27 L-12,-27 L-12,-20 L-5,-20 L-5,-27 L5,-27 L5,-20 L12,-20 L12,-27 L21,-27 L21,-12 L15,-6 L19,27 Z";
    private const string Bishop = "M-18,27 L-12,13 C-22,4 -20,-11 0,-25 C20,-11 22,4 12,13 L18,27 Z";
    private const string Shield = "M0,-58 Q26,-45 52,-47 L52,-4 Q50,40 0,58 Q-50,40 -52,-4 L-52,-47 Q-26,-45 0,-58 Z";

    private const float Size = 128;
    private const float SmallSize = 64;

    private static readonly SKColor _king = Tint.Rgb(0x8E5BE0);
    private static readonly SKColor _queen = Tint.Rgb(0xE0528F);
    private static readonly SKColor _rook = Tint.Rgb(0x2F8FD8);
    private static readonly SKColor _bishop = Tint.Rgb(0x3FA050);

    public static Picture ArenaKing => Whole(King, _king);

    public static Picture ArenaQueen => Whole(Queen, _queen);

    public static Picture ArenaRook => Whole(Rook, _rook);

    public static Picture ArenaBishop => Whole(Bishop, _bishop);

    public static Picture ArenaKingSmall => Small(King, _king);

    public static Picture ArenaQueenSmall => Small(Queen, _queen);

    public static Picture ArenaRookSmall => Small(Rook, _rook);

    public static Picture ArenaBishopSmall => Small(Bishop, _bishop);

    public static Picture ArenaKingBase => Base(_king);

    public static Picture ArenaQueenBase => Base(_queen);

    public static Picture ArenaRookBase => Base(_rook);

    public static Picture ArenaBishopBase => Base(_bishop);

    /// <summary>
    /// The shield has to come first, as the piece stands on it. At a scale of 1.3 the king's top
    /// lies about 40 above the middle, inside the shield's 58.
    /// </summary>
    private static Picture Whole(string piece, SKColor color) => Draw(Size, canvas =>
    {
        PaintShield(canvas, color);
        PaintPiece(canvas, piece, 1.3f);
    });

    private static Picture Small(string piece, SKColor color) => Draw(SmallSize, canvas =>
    {
        canvas.Ball(0, 0, 29, color, 3);
        canvas.Ball(0, 0, 23, color.Light(0.35f), 0);
        // At 0.66 the king's top comes to 20.5 above the middle and so stays within the inner disc
        // of 23.
        PaintPiece(canvas, piece, 0.66f);
    });

    private static Picture Base(SKColor color) => Draw(Size, canvas => PaintShield(canvas, color));

    private static Picture Draw(float size, Action<SKCanvas> paint) => new(size, size, canvas =>
    {
        canvas.Save();
        canvas.Translate(size / 2, size / 2);
        paint(canvas);
        canvas.Restore();
    });

    private static void PaintShield(SKCanvas canvas, SKColor color)
    {
        // The gold shield at full size shows as a rim around the coloured one, which is the same
        // path at 0.84. At the top that is 58 against 48.7, so about 9 of gold remain.
        canvas.Part(Shield, Tint.Gold, 4.5f);
        canvas.Scaled(0.84f, () =>
        {
            canvas.Part(Shield, color, 3);
            canvas.Flat("M0,-49 Q-22,-38 -44,-39 L-44,-4 Q-42,33 0,49 Z", color.Light(0.28f));
        });
    }

    /// <summary>Turned out of light wood, with a foot.</summary>
    private static void PaintPiece(SKCanvas canvas, string piece, float scale) => canvas.Scaled(scale, () =>
    {
        canvas.Part(piece, Tint.Cream, 3.4f);
        // The foot spans y 22 to 31 and covers the lower edge of the piece at y 27, so it must be
        // painted after it.
        canvas.Box(-22, 22, 44, 9, 4.5f, Tint.Wood, 3.4f);
    });
}
