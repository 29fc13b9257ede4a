/*
 * Checks the binary mesh format by writing meshes with VEMeshSerializer and reading them back. A
 * small triangle serves as the shared sample, and hand-written byte strings stand for broken
 * files. Writer and reader have to agree on the limits, so a mesh over the vertex limit fails on
 * writing with the same exception type that reading throws.
 */
using System.Numerics;

namespace Quorvanel.Content.Tests;

public class MeshFileTests
{
    /// <summary>
    /// It has normals and texture coordinates but no tangents, so a test that needs tangents adds
    /// them to a copy.
    /// </summary>
    private static readonly MeshData _triangle = new([new(0, 0, 1), new(-2, 3, 1), new(4, 0.5f, 1)], [0, 1, 2])
    {
        Normals = [Vector3.UnitZ, Vector3.UnitZ, new(0.6f, -0.8f, 0)],
        Uvs = [new(0, 0), new(0.25f, 1), new(1, 0)],
    };

    [Fact]
    public void AFlatTriangleTakes90BytesAndComesBack()
    {
        var bytes = VEMeshSerializer.WriteMesh(_triangle, saveTangents: true);
        var read = VEMeshSerializer.ReadMesh(bytes);

        Assert.Equal(90, bytes.Length);
        // The header is two little-endian 16-bit counts, 3 vertices and 1 triangle, followed by
        // the format byte.
        Assert.Equal([3, 0, 1, 0, 11], bytes[..5]);
        // The first normal starts at byte 47. UnitZ takes one byte per component, with 0 stored as
        // 128 and 1 as 255.
        Assert.Equal([128, 128, 255], bytes[47..50]);
        Assert.Equal(_triangle.Triangles, read.Triangles);
        // Positions, normals and texture coordinates are rounded when packed, so they are compared
        // by distance. Triangle indices have to match exactly.
        for (var i = 0; i < 3; i++)
        {
            Assert.InRange(Vector3.Distance(_triangle.Positions[i], read.Positions[i]), 0, 0.0002);
            Assert.InRange(Vector3.Distance(_triangle.Normals[i], read.Normals[i]), 0, 0.012);
            Assert.InRange(Vector2.Distance(_triangle.Uvs[i], read.Uvs[i]), 0, 0.0001);
        }
    }

    [Fact]
    public void TangentsAreWrittenOnlyWhenAskedFor()
    {
        var mesh = _triangle with { Tangents = [Vector4.UnitX, Vector4.UnitW, -Vector4.UnitY] };
        Assert.Equal(mesh.Tangents, VEMeshSerializer.ReadMesh(VEMeshSerializer.WriteMesh(mesh, saveTangents: true)).Tangents);
        // Without the argument, tangents are dropped even though the mesh has them.
        Assert.Empty(VEMeshSerializer.ReadMesh(VEMeshSerializer.WriteMesh(mesh)).Tangents);
    }

    /// <summary>
    /// The counts are little-endian, so 01FA is 64001, one more than the vertex limit. The first
    /// case is one byte short of the five-byte header. The index case names vertex 0 in a mesh
    /// without vertices, and 0000C07F in the last case is a NaN float.
    /// </summary>
    [Theory]
    [InlineData("00000000", "Invalid mesh file!")]
    [InlineData("01FA01FA01", "Invalid vertex count in the mesh data!")]
    [InlineData("000001FA00", "Invalid triangle count in the mesh data!")]
    [InlineData("0000000002", "Invalid vertex format in the mesh data!")]
    [InlineData("0000000011", "Invalid vertex format in the mesh data!")]
    [InlineData("0000010001000000000000", "Invalid vertex index in the mesh data!")]
    [InlineData("01000000010000C07F00000000", "Invalid bounds in the mesh data!")]
    public void WhatNoMeshMayHaveIsRefused(string hex, string message) => Assert.Equal(
        message, Assert.Throws<InvalidDataException>(() => VEMeshSerializer.ReadMesh(Convert.FromHexString(hex))).Message);

    [Fact]
    public void AFileIsRefusedWhereverItIsCut()
    {
        var bytes = VEMeshSerializer.WriteMesh(_triangle);
        // Lengths run from the empty file to one byte short of the whole, so each field is cut at
        // some point.
        for (var length = 0; length < bytes.Length; length++)
            Assert.Throws<InvalidDataException>(() => VEMeshSerializer.ReadMesh(bytes[..length]));
    }

    [Fact]
    public void AMeshThatCouldNotBeReadIsNotWritten() =>
        Assert.Throws<InvalidDataException>(() => VEMeshSerializer.WriteMesh(new MeshData(new Vector3[64001], [])));
}
