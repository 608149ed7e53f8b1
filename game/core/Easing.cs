/*
 * Bends the progress `t` along a curve and blends two values by the result. Each public method
 * pairs one private curve with the `Between` overload for its type, so a new combination needs one
 * line and no new maths. In curves start gently, Out curves end gently, and InOut curves do both.
 * Nothing is stored, so calls don't depend on each other.
 */
namespace Drossen;

/// <summary>Eased values between a start and an end; `t` is the progress from 0 to 1, and is not clamped.</summary>
public static class Easing
{
    private const float HALF_PI = MathF.PI / 2, OVERSHOOT = 1.70158f;

    public static float EaseInExpo(float start, float end, float t) => Between(start, end, InExpo(t));
    public static float EaseOutExpo(float start, float end, float t) => Between(start, end, OutExpo(t));
    public static float EaseInOutExpo(float start, float end, float t) => Between(start, end, InOutExpo(t));
    public static float EaseInQuint(float start, float end, float t) => Between(start, end, InQuint(t));
    public static float EaseOutQuint(float start, float end, float t) => Between(start, end, OutQuint(t));
    public static float EaseInOutQuint(float start, float end, float t) => Between(start, end, InOutQuint(t));
    public static float EaseInSine(float start, float end, float t) => Between(start, end, InSine(t));
    public static float EaseOutSine(float start, float end, float t) => Between(start, end, OutSine(t));
    public static float EaseInOutSine(float start, float end, float t) => Between(start, end, InOutSine(t));
    /// <summary>
    /// Elastic and back curves pass the end before they settle, so the result can lie outside start
    /// and end.
    /// </summary>
    public static float EaseOutElastic(float start, float end, float t) => Between(start, end, OutElastic(t));
    public static float EaseOutBack(float start, float end, float t) => Between(start, end, OutBack(t));
    public static float EaseOutBounce(float start, float end, float t) => Between(start, end, OutBounce(t));

    /// <summary>
    /// One eased progress serves all three components, so the point moves along a straight line and
    /// only its speed varies.
    /// </summary>
    public static Vector3 VectorEaseInExpo(Vector3 start, Vector3 end, float t) => Between(start, end, InExpo(t));
    public static Vector3 VectorEaseOutExpo(Vector3 start, Vector3 end, float t) => Between(start, end, OutExpo(t));
    public static Vector3 VectorEaseInOutExpo(Vector3 start, Vector3 end, float t) => Between(start, end, InOutExpo(t));
    public static Vector3 VectorEaseInQuint(Vector3 start, Vector3 end, float t) => Between(start, end, InQuint(t));
    public static Vector3 VectorEaseOutQuint(Vector3 start, Vector3 end, float t) => Between(start, end, OutQuint(t));
    public static Vector3 VectorEaseInOutQuint(Vector3 start, Vector3 end, float t) => Between(start, end, InOutQuint(t));
    public static Vector3 VectorEaseInSine(Vector3 start, Vector3 end, float t) => Between(start, end, InSine(t));
    public static Vector3 VectorEaseOutSine(Vector3 start, Vector3 end, float t) => Between(start, end, OutSine(t));
    public static Vector3 VectorEaseInOutSine(Vector3 start, Vector3 end, float t) => Between(start, end, InOutSine(t));
    public static Vector3 VectorEaseOutBack(Vector3 start, Vector3 end, float t) => Between(start, end, OutBack(t));
    public static Vector3 VectorEaseOutBounce(Vector3 start, Vector3 end, float t) => Between(start, end, OutBounce(t));

    /// <summary>
    /// Blends the four components and not the angle, so the turn isn't spread exactly as the curve
    /// says.
    /// </summary>
    public static Quaternion QuaternionEaseOutExpo(Quaternion start, Quaternion end, float t) => Between(start, end, OutExpo(t));
    public static Quaternion QuaternionEaseInOutExpo(Quaternion start, Quaternion end, float t) => Between(start, end, InOutExpo(t));
    public static Quaternion QuaternionEaseOutQuint(Quaternion start, Quaternion end, float t) => Between(start, end, OutQuint(t));
    public static Quaternion QuaternionEaseOutSine(Quaternion start, Quaternion end, float t) => Between(start, end, OutSine(t));
    public static Quaternion QuaternionEaseInOutSine(Quaternion start, Quaternion end, float t) => Between(start, end, InOutSine(t));
    public static Quaternion QuaternionEaseOutElastic(Quaternion start, Quaternion end, float t) => Between(start, end, OutElastic(t));
    public static Quaternion QuaternionEaseOutBack(Quaternion start, Quaternion end, float t) => Between(start, end, OutBack(t));
    public static Quaternion QuaternionEaseOutBounce(Quaternion start, Quaternion end, float t) => Between(start, end, OutBounce(t));

    public static Color ColorEaseOutExpo(Color start, Color end, float t) => Between(start, end, OutExpo(t));

    /// <summary>
    /// A part above 1 goes past the end: from 10 to 20, a part of 1.1 gives 21.
    /// </summary>
    private static float Between(float start, float end, float part) => start + (end - start) * part;
    private static Vector3 Between(Vector3 start, Vector3 end, float part) => start + (end - start) * part;
    private static Quaternion Between(Quaternion start, Quaternion end, float part) => start + (end - start) * part;       // not normalised
    /// <summary>
    /// Alpha is blended in the same way as the three colours.
    /// </summary>
    private static Color Between(Color start, Color end, float part) =>
        new(Between(start.R, end.R, part), Between(start.G, end.G, part), Between(start.B, end.B, part), Between(start.A, end.A, part));

    /// <summary>
    /// Doesn't start at exactly 0: `t` = 0 gives 2 to the power of -10, about 0.001. It ends at
    /// exactly 1.
    /// </summary>
    private static float InExpo(float t) => MathF.Pow(2, 10 * (t - 1));
    /// <summary>
    /// Starts at 0 but ends at about 0.999, so a caller that needs the exact end has to set it.
    /// </summary>
    private static float OutExpo(float t) => 1 - MathF.Pow(2, -10 * t);
    /// <summary>
    /// Both halves meet at 0.5, but the ends are off by about 0.0005.
    /// </summary>
    private static float InOutExpo(float t) => t < 0.5f ? InExpo(2 * t) / 2 : (OutExpo(2 * t - 1) + 1) / 2;
    private static float InQuint(float t) => t * t * t * t * t;
    /// <summary>
    /// The odd power keeps the minus sign of `t - 1`, so the curve rises from 0 to 1: at 0.5 it is
    /// 1 - 0.03125 = 0.96875.
    /// </summary>
    private static float OutQuint(float t) => InQuint(t - 1) + 1;
    /// <summary>
    /// Each half runs a whole curve at double speed and half height: 0.25 gives 0.03125 / 2, about
    /// 0.016, and 0.75 gives about 0.984.
    /// </summary>
    private static float InOutQuint(float t) => t < 0.5f ? InQuint(2 * t) / 2 : (OutQuint(2 * t - 1) + 1) / 2;
    private static float InSine(float t) => 1 - MathF.Cos(t * HALF_PI);
    private static float OutSine(float t) => MathF.Sin(t * HALF_PI);
    /// <summary>
    /// Half a cosine wave, turned over and moved into 0 to 1: 0.25 gives about 0.146, and 0.5 gives
    /// 0.5.
    /// </summary>
    private static float InOutSine(float t) => (1 - MathF.Cos(MathF.PI * t)) / 2;
    /// <summary>
    /// `OVERSHOOT` sets how far the curve passes the end: this value peaks at about 1.1, near `t` =
    /// 0.58, then comes back to 1.
    /// </summary>
    private static float OutBack(float t) => (t - 1) * (t - 1) * ((OVERSHOOT + 1) * (t - 1) + OVERSHOOT) + 1;

    /// <summary>
    /// A sine with a period of 0.3 that fades out around 1; at 0.15 it reaches about 1.35. The
    /// formula would end near 1.0005, so the two ends are given as exact cases.
    /// </summary>
    private static float OutElastic(float t) => t switch
    {
        0 => 0,
        1 => 1,
        _ => MathF.Pow(2, -10 * t) * MathF.Sin((t - 0.075f) * MathF.Tau / 0.3f) + 1,
    };

    /// <summary>
    /// Four parabolas that meet at 1, each with its low point nearer to it: 0.75, 0.9375 and
    /// 0.984375, so each dip is a quarter of the one before. Within 0 to 1 the end is touched but
    /// not passed. The order of the cases matters, as each tests only its upper limit.
    /// </summary>
    private static float OutBounce(float t) => t switch
    {
        < 1 / 2.75f => 7.5625f * t * t,
        < 2 / 2.75f => 7.5625f * (t - 1.5f / 2.75f) * (t - 1.5f / 2.75f) + 0.75f,
        < 2.5f / 2.75f => 7.5625f * (t - 2.25f / 2.75f) * (t - 2.25f / 2.75f) + 0.9375f,
        _ => 7.5625f * (t - 2.625f / 2.75f) * (t - 2.625f / 2.75f) + 0.984375f,
    };
}
