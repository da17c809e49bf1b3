// Work on whole pictures: copies one into another. Each step of a blur is a pass.
uniform sampler2D _MainTex;
uniform vec4 _Parameter = vec4(1.0); // reach of a blur in pixels: along y, against x

VARYING vec2 uv;

#ifdef VERTEX
void main()
{
    // One triangle covers the whole picture.
    uv = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
    gl_Position = vec4(uv * 2.0 - 1.0, 0.0, 1.0);
}
#else
vec4 blur(vec2 reach)
{
    vec2 side = reach / vec2(textureSize(_MainTex, 0));
#ifdef WIDE
    return texture(_MainTex, uv) * 0.4026
        + (texture(_MainTex, uv + side) + texture(_MainTex, uv - side)) * 0.2442
        + (texture(_MainTex, uv + side * 2.0) + texture(_MainTex, uv - side * 2.0)) * 0.0545;
#else
    return texture(_MainTex, uv) * 0.324
        + (texture(_MainTex, uv + side) + texture(_MainTex, uv - side)) * 0.232
        + (texture(_MainTex, uv + side * 2.0) + texture(_MainTex, uv - side * 2.0)) * 0.0855
        + (texture(_MainTex, uv + side * 3.0) + texture(_MainTex, uv - side * 3.0)) * 0.0205;
#endif
}

void main()
{
#if defined(UP)
    result = blur(vec2(0.0, _Parameter.x));
#elif defined(ACROSS)
    result = blur(vec2(_Parameter.x, 0.0));
#else
    result = texture(_MainTex, uv);
#endif
}
#endif
